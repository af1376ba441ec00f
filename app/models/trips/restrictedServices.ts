import { AppConfig, URLNames } from '#/config/appConfig';
import type { KeyEnding } from '#/config/texts/translationKeys';

import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { PNRUIModel } from './PNRUIModel';
import { isSameFlight } from './segmentCode';

type ServiceTextKey = KeyEnding<'NATIVE_CKI_APP_MSG_TITLE_'>;
type Page = readonly [spanish: string, english: string];

export interface RestrictedService {
  ssrCode: string;
  title: `NATIVE_CKI_APP_MSG_TITLE_${ServiceTextKey}`;
  description: `NATIVE_CKI_APP_MSG_SUBTITLE_${KeyEnding<'NATIVE_CKI_APP_MSG_SUBTITLE_'>}`;
  /** Path of the page that explains the service, on the airline's website. */
  page?: Page;
  id?: string;
}

const services: Page = [
  '/es-mx/informacion-de-vuelos/servicios-especiales',
  '/en-us/travel-information/special-services',
];
const animals: Page = [
  '/es-mx/informacion-de-vuelos/mascotas-de-servicio-y-apoyo-emocional',
  '/en-us/travel-information/service-and-emotional-support-animals',
];
const pets: Page = [
  '/es-mx/informacion-de-vuelos/documenta-tu-mascota',
  '/en-us/travel-information/checking-your-pet',
];
const cabinPets: Page = [
  '/es-mx/informacion-de-vuelos/mascotas-en-cabina',
  '/en-us/travel-information/pets-in-cabin',
];
const weapons: Page = [
  '/es-mx/informacion-de-vuelos/equipaje/equipaje-prohibido-restringido',
  '/en-us/travel-information/baggage/forbidden-restricted-bagggage',
];
const minors: Page = [
  '/es-mx/informacion-de-vuelos/pasajeros/menores-sin-acompañar',
  '/en-us/travel-information/passengers/unaccompanied-minors',
];

const MAX_GROUP_SIZE = 7;
const GROUP = 'OVER7';

const define = (
  ssrCode: string,
  textKey: ServiceTextKey,
  page?: Page,
  description: KeyEnding<'NATIVE_CKI_APP_MSG_SUBTITLE_'> = textKey as 'PET',
): [string, RestrictedService] => [
  ssrCode,
  {
    ssrCode,
    title: `NATIVE_CKI_APP_MSG_TITLE_${textKey}`,
    description: `NATIVE_CKI_APP_MSG_SUBTITLE_${description}`,
    page,
  },
];

const WHEELCHAIRS = ['WCBD', 'WCBW', 'WCHR', 'WCHS', 'WCLB'];

const wheelchair = (ssrCode: string) => define(ssrCode, 'WHCR', services, 'WHCR_INF');

export const ssrRestrictedCodes: ReadonlyMap<string, RestrictedService> = new Map([
  define('AVIH', 'PET', pets),
  define('BLND', 'GD', services),
  define('ESAN', 'PET_ES', animals),
  define('SVAN', 'PET_SRV', animals),
  define('PETC', 'PET_IC', cabinPets),
  define('ARPL', 'WPN', weapons),
  define('DEAF', 'SS', services),
  define('DPNA', 'SS', services),
  define('DEPA', 'ILS'),
  define('DEPU', 'ILS'),
  define('ESCT', 'ILS'),
  define('GARD', 'ILS'),
  define('OXGN', 'OXGN', services),
  define('STCR', 'US', services),
  ...WHEELCHAIRS.map(wheelchair),
  define('UMNR', 'CKI_INFANT', minors),
  define('TWOV', 'NO_VISA'),
  define(GROUP, 'GROUP'),
]);

export const getServicePage = ({ page }: RestrictedService, language: string): string | undefined =>
  page && AppConfig.getURL(URLNames.BASE_URL) + encodeURI(page[language === 'en' ? 1 : 0]);

const getFirstCart = (pnr: PNRUIModel | null | undefined) => pnr?.carts.getAllCarts()[0];

/**
 * Returns each traveler who cannot check in in the app, with the first reason. A large group is
 * returned as a single reason.
 */
export const getSsrRestrictedTravelers = (
  pnr: PNRUIModel | null | undefined,
): RestrictedService[] => {
  const cart = getFirstCart(pnr);
  if (!cart) return [];
  if (cart.numTravelers > MAX_GROUP_SIZE) return [ssrRestrictedCodes.get(GROUP)!];
  return [...cart.unselectedTravelers, ...cart.travelerInfo].flatMap(({ id, ssrRemarks }) => {
    const code = ssrRemarks?.ssrCodes?.find((each) => ssrRestrictedCodes.has(each));
    return code ? [{ ...ssrRestrictedCodes.get(code)!, id }] : [];
  });
};

/** Returns why travelers of the cart must check in at the counter, by traveler id. */
export const getRestrictedTravelers = (
  pnr: PNRUIModel,
  cart: CartPNR,
): ReadonlyMap<string, RestrictedService> => {
  const services = getSsrRestrictedTravelers(pnr);
  // A restriction without a traveler id applies to the whole group.
  const group = services.find(({ id }) => id === undefined);
  return new Map(
    cart
      .getAllTravelers()
      .toArray()
      .flatMap(({ id = '' }) => {
        const service = group ?? services.find((each) => each.id === id);
        return service ? [[id, service] as const] : [];
      }),
  );
};

export const needsWheelchair = ({ specialServiceAvailable, ssrRemarks }: BookedTraveler) =>
  Boolean(specialServiceAvailable) ||
  [...WHEELCHAIRS, 'WCHC'].some((code) => ssrRemarks?.ssrCodes?.includes(code));

/** Priority boarding that was not bought for single flights is valid for all of them. */
const hasPriorityBoarding = (
  { ssrRemarks, ancillaries }: BookedTraveler,
  segmentCodes?: string[],
) => {
  if (!ssrRemarks?.ssrCodes?.includes('PTBB')) return false;
  const paidSegmentCodes = ancillaries
    .getTravelerAncillaries()
    .filter((item) => item.isPaid && item.getType() === ancillaryTypes.PRI)
    .flatMap((item) => item.segmentCode || []);
  return (
    !segmentCodes ||
    paidSegmentCodes.length === 0 ||
    segmentCodes.some((code) => paidSegmentCodes.some((flight) => isSameFlight(code, flight)))
  );
};

export const getTravelersAtAirport = (cart: CartPNR): BookedTraveler[] => [
  ...cart.travelerInfo,
  ...cart.unselectedTravelers.filter(
    ({ checkinStatus, ssrRemarks }) =>
      checkinStatus || ssrRemarks?.ssrCodes?.some((code) => ssrRestrictedCodes.has(code)),
  ),
];

/**
 * True if a traveler has priority boarding on the trip, the leg or the flight. `ssrPtbbFlag` is
 * false in markets that do not show this.
 */
export const shouldShowSsrPTBBMessage = (
  pnr: PNRUIModel | null | undefined,
  ssrPtbbFlag: boolean,
  { legCode, segmentCode }: { legCode?: string; segmentCode?: string } = {},
): boolean => {
  if (!ssrPtbbFlag || !pnr) return false;
  const leg = legCode === undefined ? undefined : pnr.getLegByCode(legCode);
  const flights = segmentCode ? [segmentCode] : leg?.getSegmentCodes();
  const cart = legCode === undefined ? getFirstCart(pnr) : pnr.getCartForLeg(legCode);
  return cart?.travelerInfo.some((traveler) => hasPriorityBoarding(traveler, flights)) ?? false;
};
