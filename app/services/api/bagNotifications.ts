import { recordNonFatalError } from '#/config/recordNonFatalError';
import getFlightDataForNotification from '#/models/trips/getFlightDataForNotification';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { ApiRepository } from '../ApiRepository';
import { clientSettings } from '../clientSettings';
import { smartNotifyBagStatus } from '../constants';
import type { StorefrontData } from '../content/storefrontData';
import { isRecord } from '../http';
import { getDeviceDataForNotification } from '../pushRegistration';

// Notifications that tell this device where the checked bags of a flight are.

const HEADERS = {
  pos: 'MOBILE',
  flow: 'checkin',
  client: 'ecommerce',
  'x-clientkey': clientSettings.clientKeys.bagNotification,
};

/** Anything but a clear confirmation counts as inactive. */
const isActive = (response: unknown): boolean =>
  isRecord(response) &&
  isRecord(response.data) &&
  response.data.statusBags === smartNotifyBagStatus.ACTIVE;

interface BagSubscription {
  flight: SegmentUIModel;
  pnrCode: string;
  storefront: string;
  language: string;
}

export const addBagNotify = async ({
  flight,
  pnrCode,
  storefront,
  language,
  isEnabled,
}: BagSubscription & { isEnabled: boolean }): Promise<void> => {
  const deviceData = await getDeviceDataForNotification(storefront, language);
  const statusBags = smartNotifyBagStatus[isEnabled ? 'ACTIVE' : 'NOT_ACTIVE'];
  await ApiRepository.post({
    endpoint: 'bagNotifyAdd',
    headers: { ...HEADERS, 'Content-Type': 'application/ravlin+json' },
    params: {
      flightData: { ...getFlightDataForNotification({ segment: flight }), pnr: pnrCode },
      deviceData: { ...deviceData, statusBags },
    },
  });
};

export const getHasAvailableStations = async (
  flights: readonly SegmentUIModel[],
): Promise<boolean> => {
  const codes = flights.flatMap(({ arrivalAirport, departureAirport }) => [
    arrivalAirport,
    departureAirport,
  ]);
  const stations = [...new Set(codes)].join(',');
  const request = { endpoint: 'bagNotifyAvailableStations', headers: HEADERS } as const;
  return isActive(await ApiRepository.get({ ...request, params: { stations } }));
};

export const getHasSmartNotifySuscription = async ({
  flight,
  pnrCode,
  storefront,
  language,
}: BagSubscription): Promise<boolean> => {
  const { deviceToken } = await getDeviceDataForNotification(storefront, language);
  if (!deviceToken) return false;
  const { departureAirport, arrivalAirport, number } = getFlightDataForNotification({
    segment: flight,
  });
  const parts = [pnrCode, deviceToken, departureAirport, arrivalAirport, number];
  const others = parts.map((part) => `/${encodeURIComponent(String(part ?? ''))}`).join('');
  return isActive(
    await ApiRepository.get({ endpoint: 'statusBagNotify', headers: HEADERS, others }),
  );
};

interface BagNotificationQuery {
  storefrontData: Pick<StorefrontData, 'smartNotify' | 'smartNotifySwitch'>;
  storefront: string;
  language: string;
  pnrCode: string;
  /** The flights of the leg. `currentSegment` is the next one. */
  segments: readonly SegmentUIModel[];
  currentSegment: SegmentUIModel;
}

export interface BagNotificationConfig {
  hasSmartNotifySuscription: boolean;
  /** True if all airports of the leg support bag notifications. */
  isSegmentInIatas: boolean;
}

/**
 * Returns whether bag notifications are available for a leg, and whether this device gets them.
 * Both are false if a request fails.
 */
export const getSmartNotificationConfig = async (
  query: BagNotificationQuery,
): Promise<BagNotificationConfig> => {
  const { storefrontData, storefront, language, pnrCode, segments, currentSegment } = query;
  const hasSwitch = storefrontData.smartNotifySwitch === 'true';
  const unavailable = { hasSmartNotifySuscription: false, isSegmentInIatas: false };
  if (!hasSwitch && storefrontData.smartNotify !== 'true') return unavailable;
  try {
    const isSegmentInIatas = await getHasAvailableStations(segments);
    const hasSmartNotifySuscription =
      isSegmentInIatas &&
      hasSwitch &&
      (await getHasSmartNotifySuscription({
        flight: currentSegment,
        pnrCode,
        storefront,
        language,
      }));
    return { hasSmartNotifySuscription, isSegmentInIatas };
  } catch (error) {
    recordNonFatalError('Error on getSmartNotificationConfig', error);
    return unavailable;
  }
};
