import { isRecord } from '../http';

const TEXT_FIELDS = [
  'chatURL',
  'chatURLBooking',
  'chatURLCheckin',
  'code',
  'contactNumber',
  'currency',
  'externalURL',
  'googleRichSnippets',
  'identifier',
  'language',
  'languageCode',
  'languageName',
  'name',
  'newsletterURL',
  'popularDestinations',
  'promoQueueId',
  'schemaTags',
  'smartNotify',
  'smartNotifySwitch',
  'storefrontId',
  'storefrontTheme',
  'termsAndConditions',
  'travelerAdvisoryId',
  'miniHelperNumber',
  'miniHelperChatURL',
  'bookingConfirmationPageAds',
  'checkInConfirmationPageAds',
  'manageTripDetailsPageAds',
  'manageTripLandingPageAds',
  'testStorefront',
  'fareOptionsIcon',
  'fareOptionsLabel',
  'fareOptionsColor',
  'seatmapPriceInfoBox',
  'flightTicketRiviDidazo',
  'activeTua',
  'addByFfnumber',
  'defaultFareDetailsFares',
  'turnonWheelChair',
] as const;

/** Feature flags, which are the texts "true" and "false". Missing ones are false. */
const FLAG_FIELDS = ['docScanningApp', 'ssrAdocApp', 'ssrPtbbApp', 'showFareBannerFOAPP'] as const;

type FlagField = (typeof FLAG_FIELDS)[number];

export type StorefrontData = Record<(typeof TEXT_FIELDS)[number], string> &
  Record<FlagField, string | boolean> & {
    isExternal: boolean;
    staticLinks: Record<string, unknown> | null;
    bannerBaggage20KgBKN: boolean;
    bannerBaggage20KgCKI: boolean;
    bannerBaggage20KgMYB: boolean;
  };

export type StorefrontMap = Record<string, Record<string, StorefrontData>>;

type Entry = Record<string, unknown>;

const pickFields = <Name extends string, Value>(
  entry: Entry,
  names: readonly Name[],
  defaultValue: Value,
) =>
  Object.fromEntries(
    names.map((name) => [name, entry[name] === undefined ? defaultValue : entry[name]]),
  ) as Record<Name, Value>;

const sanitizeStorefrontData = (entry: Entry): StorefrontData => {
  const banners = String(entry.bannersBaggage20KgAPP ?? '');
  return {
    ...pickFields(entry, TEXT_FIELDS, ''),
    ...pickFields<FlagField, string | boolean>(entry, FLAG_FIELDS, false),
    isExternal: entry.isExternal === 'true',
    staticLinks: entry.staticLinks ? JSON.parse(String(entry.staticLinks)) : null,
    bannerBaggage20KgBKN: banners.includes('BKN'),
    bannerBaggage20KgCKI: banners.includes('CKI'),
    bannerBaggage20KgMYB: banners.includes('MYB'),
  };
};

export function normalizeStorefronts(storefronts: readonly unknown[] | undefined): StorefrontMap {
  const map: StorefrontMap = {};
  for (const entry of storefronts ?? []) {
    if (!isRecord(entry) || !isRecord(entry.storefront)) continue;
    try {
      const data = sanitizeStorefrontData(entry.storefront);
      map[data.code] = { ...map[data.code], [data.languageCode]: data };
    } catch (error) {
      console.warn('A storefront cannot be read', entry.storefront.identifier, error);
    }
  }
  return map;
}
