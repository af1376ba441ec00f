/*
 * Adds, lists and removes the flights to which a device is subscribed, through `RavlinManager`.
 * The two ways of adding differ only in their body and share one request, as do the two ways of
 * removing. Adding describes the device in the body and the member in the headers, while listing
 * and removing name the device by its token in a header. Only listing is queued by device token,
 * so a caller that wants the changed list waits for the change before it asks.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { runExclusive } from '#/platform/runExclusive';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import type { NotificationDevice } from '../pushRegistration';
import { RavlinManager } from '../ravlin/RavlinManager';

/**
 * Fields beyond the three named ones are allowed and go to the server as they are.
 */
export interface SubscribedFlight {
  number?: string | number;
  departureDate?: string;
  arrivalDate?: string;
  [field: string]: unknown;
}

type DeviceData = Partial<NotificationDevice>;

const returnRecord = (record: BaseModel) => record;

/**
 * The defaults also replace an explicit `undefined`, so the exported functions can pass on their
 * optional arguments, and both headers are present without a membership.
 */
const addFlights = (
  storeCode: string,
  body: Record<string, unknown>,
  ffNumber = '',
  ffToken = '',
) =>
  RavlinManager.post(
    ApiVersionEnum.V1,
    ServiceTypeEnum.GLOBAL,
    'addFlights',
    { params: { storeCode, posCode: 'MOBILE' }, headers: { ffNumber, ffToken } },
    body,
  );

export const addTripCentralPNR = (
  storeCode: string,
  pnr: string,
  deviceData: DeviceData,
  emailAddress?: string,
  ffNumber?: string,
  ffToken?: string,
) => {
  // Without an address the body has no `email` key at all. Here the address is nested under
  // `email` and starts as ACTIVE.
  const email = emailAddress ? { email: { address: emailAddress, status: 'ACTIVE' } } : {};
  const body = { flightData: { pnr, paxId: '' }, deviceData, ...email };
  return addFlights(storeCode, body, ffNumber, ffToken);
};

export const addTripCentralFlight = (
  storeCode: string,
  flightData: SubscribedFlight,
  deviceData: DeviceData,
  emailAddress?: string,
  ffNumber?: string,
  ffToken?: string,
) => {
  // Unlike the request by PNR, this one uses the key `emailData` and the status NOT_ACTIVE, so the
  // two bodies cannot share a helper unchanged.
  const emailData = emailAddress
    ? { emailData: { address: emailAddress, status: 'NOT_ACTIVE' } }
    : {};
  return addFlights(storeCode, { flightData, deviceData, ...emailData }, ffNumber, ffToken);
};

/**
 * The record's `_data` is the list of the device's subscriptions. Requests run one after another:
 * the list is read after each change, and an older response that arrives last would undo that
 * change.
 */
export const retrieveTripCentralFlights = (storeCode: string, deviceToken: string) =>
  runExclusive(deviceToken, () =>
    RavlinManager.get(
      ApiVersionEnum.V1,
      ServiceTypeEnum.GLOBAL,
      'listFlights',
      { params: { storeCode, posCode: 'MOBILE' }, headers: { deviceToken } },
      returnRecord,
    ),
  );

const removeFlights = (storeCode: string, deviceToken: string, body: Record<string, unknown>) =>
  RavlinManager.post(
    ApiVersionEnum.V1,
    ServiceTypeEnum.GLOBAL,
    'removeFlights',
    { params: { storeCode, posCode: 'MOBILE' }, headers: { deviceToken }, jsonExpected: false },
    body,
  );

export const removeTripCentralByPNR = (storeCode: string, deviceToken: string, pnr: string) =>
  removeFlights(storeCode, deviceToken, { flightData: { pnr } });

/**
 * Takes the same flight and device data as `addTripCentralFlight`, but no email address or
 * membership.
 */
export const removeTripCentralByFlightData = (
  storeCode: string,
  deviceToken: string,
  flightData: SubscribedFlight,
  deviceData: DeviceData,
) => removeFlights(storeCode, deviceToken, { flightData, deviceData });
