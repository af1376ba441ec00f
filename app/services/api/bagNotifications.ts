import { recordNonFatalError } from '#/config/recordNonFatalError';
import getFlightDataForNotification from '#/models/trips/getFlightDataForNotification';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { ApiRepository } from '../ApiRepository';
import { clientSettings } from '../clientSettings';
import { smartNotifyBagStatus } from '../constants';
import type { StorefrontData } from '../content/storefrontData';
import { isRecord } from '../http';
import { getDeviceDataForNotification } from '../pushRegistration';

// Whether this device is told where the checked bags of a flight are.

const HEADERS = {
  pos: 'MOBILE',
  flow: 'checkin',
  client: 'ecommerce',
  'x-clientkey': clientSettings.clientKeys.bagNotification,
};

/** Only a plain yes of the service counts. */
const isActive = (answer: unknown): boolean =>
  isRecord(answer) &&
  isRecord(answer.data) &&
  answer.data.statusBags === smartNotifyBagStatus.ACTIVE;

/** Follows the bags of a flight, or ends that. */
export const addBagNotify = async (
  flight: SegmentUIModel,
  storefront: string,
  language: string,
  pnr: string,
  isWanted: boolean,
): Promise<void> => {
  const deviceData = await getDeviceDataForNotification(storefront, language);
  const statusBags = smartNotifyBagStatus[isWanted ? 'ACTIVE' : 'NOT_ACTIVE'];
  await ApiRepository.post({
    endpoint: 'bagNotifyAdd',
    headers: { ...HEADERS, 'Content-Type': 'application/ravlin+json' },
    params: {
      flightData: { ...getFlightDataForNotification({ segment: flight }), pnr },
      deviceData: { ...deviceData, statusBags },
    },
  });
};

/** Whether bags can be followed at all airports of these flights. */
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

/** Whether this device follows the bags of a flight. */
export const getHasSmartNotifySuscription = async (
  pnrCode: string,
  storefront: string,
  language: string,
  flight: SegmentUIModel,
): Promise<boolean> => {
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
  /** What the market offers. */
  storefrontData: Pick<StorefrontData, 'smartNotify' | 'smartNotifySwitch'>;
  storefront: string;
  language: string;
  pnrCode: string;
  /** The flights of the leg, and the one that is next. */
  segments: readonly SegmentUIModel[];
  currentSegment: SegmentUIModel;
}

export interface BagNotificationConfig {
  /** This device follows the bags of the next flight. */
  hasSmartNotifySuscription: boolean;
  /** All airports of the leg scan bags. */
  isSegmentInIatas: boolean;
}

/** Whether a leg's bags can be followed, and whether this device does. What can't be found out counts as no. */
export const getSmartNotificationConfig = async (
  leg: BagNotificationQuery,
): Promise<BagNotificationConfig> => {
  const { storefrontData, storefront, language, pnrCode, segments, currentSegment } = leg;
  const hasSwitch = storefrontData.smartNotifySwitch === 'true';
  const nothing = { hasSmartNotifySuscription: false, isSegmentInIatas: false };
  if (!hasSwitch && storefrontData.smartNotify !== 'true') return nothing;
  try {
    const isSegmentInIatas = await getHasAvailableStations(segments);
    const hasSmartNotifySuscription =
      isSegmentInIatas &&
      hasSwitch &&
      (await getHasSmartNotifySuscription(pnrCode, storefront, language, currentSegment));
    return { hasSmartNotifySuscription, isSegmentInIatas };
  } catch (error) {
    recordNonFatalError('Error on getSmartNotificationConfig', error);
    return nothing;
  }
};
