import { dayjs } from '#/config/dates';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { SalesforceDMP } from '#/config/SalesforceDMP';
import { ENGAGEMENT_EMPTY_DATE_VALUE } from '#/models/engagement/EngagementSegment';
import { device } from '#/platform/device';
import { waitForPaint } from '#/platform/idle';
import { type Attributes, externalServices } from '#/platform/external-services';
import { storage } from '#/platform/storage';

import { logFirebaseEvent } from './logFirebaseEvent';
import { EngagementEventIds, FirebaseEcommerce, Tracking } from './Tracking';

const { OPEN_SCREEN, PRODUCT_PURCHASE, PURCHASE_FLIGHT, PURCHASE_FLIGHT_RT } = Tracking.EVENTS;
const PURCHASE_EVENTS: readonly string[] = [PRODUCT_PURCHASE, PURCHASE_FLIGHT, PURCHASE_FLIGHT_RT];

export const sleep = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Only these details of an error are reported. The server's debugging notes may contain anything.
 */
const ERROR_PARAMETERS = ['errorCode', 'errorActionable', 'errorMsg', 'errorType'];

const isAllowedParameter = (name: string): boolean =>
  !name.startsWith('error') || ERROR_PARAMETERS.includes(name);

const sanitizeParameters = (parameters: Attributes): Attributes => ({
  ...Object.fromEntries(Object.entries(parameters).filter(([name]) => isAllowedParameter(name))),
  ...(!Object.hasOwn(parameters, 'ecommerce') && { platform: device.osName }),
});

/**
 * Drops the error of an analytics SDK, so that the other SDKs still get the event and the user
 * notices nothing.
 */
const ignoreErrors = async (send: () => unknown): Promise<void> => {
  try {
    await send();
  } catch {}
};

export const apptentiveIsActiveAndroid = async (): Promise<boolean> => {
  try {
    return (await storage.getItem('apptentiveIsActiveAndroid')) === 'true';
  } catch {
    return false;
  }
};

export const apptentiveEvent = (name: string, parameters: Attributes): Promise<void> =>
  ignoreErrors(async () => {
    // Many events follow a press, whose effect must not wait for the device's storage.
    await waitForPaint();
    if (await apptentiveIsActiveAndroid()) externalServices.ratingSurvey.engage(name, parameters);
  });

export const apptentiveEventOpenScreen = (
  name: string,
  screenName: string | undefined,
  parameters: Attributes,
): Promise<void> => apptentiveEvent(screenName ? `${name} - ${screenName}` : name, parameters);

const trackPageView = async ({ screenName, platform, ...attributes }: Attributes) => {
  try {
    await SalesforceDMP.trackPageView(String(screenName ?? ''), attributes, { platform });
  } catch (error) {
    recordNonFatalError('SalesforceDMP trackPageView', error);
  }
};

const logPurchase = (parameters: Attributes): void => {
  const { value, currency } = parameters;
  const amount = Number(value);
  if (!value || !currency || Number.isNaN(amount)) return;
  externalServices.appEvents.logPurchase(amount, String(currency), parameters);
};

const MAX_APP_EVENT_NAME_LENGTH = 40;

/** Facebook allows letters, digits, underscores, hyphens and spaces. */
const toAppEventName = (name: string): string =>
  name.replace(/[^\w -]/g, '_').slice(0, MAX_APP_EVENT_NAME_LENGTH);

/**
 * Sends an event to all analytics services. Never throws. The label says where the event was
 * triggered, and is not sent.
 */
export const trackEvent = (
  _engagementLabel: string,
  name: string,
  attributes: Attributes = {},
): void => {
  const parameters = sanitizeParameters(attributes);
  void logFirebaseEvent(FirebaseEcommerce.get(name) ?? name, parameters);
  if (name === OPEN_SCREEN) void trackPageView(parameters);
  if (PURCHASE_EVENTS.includes(name)) void ignoreErrors(() => logPurchase(parameters));
  void ignoreErrors(() => externalServices.appEvents.logEvent(toAppEventName(name), parameters));
  const { screenName } = parameters;
  void (name === OPEN_SCREEN
    ? apptentiveEventOpenScreen(name, screenName ? String(screenName) : undefined, parameters)
    : apptentiveEvent(name, parameters));
};

const formatDateAttribute = (value: string, format: string): string => {
  const date = dayjs.utc(value);
  return value && value !== ENGAGEMENT_EMPTY_DATE_VALUE && date.isValid()
    ? date.format(format)
    : '';
};

/** Departures and arrivals are in the airport's local time, whatever the device's time zone. */
const formatEngagementDataForMobilePush = (name: string, value: string): [string, string] => {
  if (name === 'firstName') return ['FirstName', value];
  if (name.includes('DateTime')) return [name, formatDateAttribute(value, 'YYYYMMDDHHmm')];
  return [name, name === 'dateOfBirth' ? formatDateAttribute(value, 'MM-DD-YYYY') : value];
};

const ATTRIBUTE_EVENT_IDS: readonly (number | undefined)[] = [
  EngagementEventIds.updateSegments,
  EngagementEventIds.updateUserProfile,
];

export const trackEngagementEvent = (
  name: string,
  record: Readonly<Record<string, string>>,
): void => {
  const ids: Readonly<Record<string, number | undefined>> = EngagementEventIds;
  if (!ATTRIBUTE_EVENT_IDS.includes(ids[name])) return;
  try {
    for (const [attribute, text] of Object.entries(record)) {
      const [key, value] = formatEngagementDataForMobilePush(attribute, text);
      if (value) externalServices.marketing.setAttribute(key, value);
      else externalServices.marketing.clearAttribute(key);
    }
  } catch (error) {
    console.warn(`Marketing attributes were not written: ${String(error)}`);
  }
};
