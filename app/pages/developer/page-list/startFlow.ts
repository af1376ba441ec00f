import type { Flow } from '#/flows/engine/Flow';
import type { FlowPassProps } from '#/flows/engine/FlowPassProps';
import type { CallingScreen } from '#/flows/engine/Page';
import type { FlowName } from '#/flows/FlowNames';
import { getCartByPNRCodeAndLegCode } from '#/flows/legSelectors';
import { retrieveManageCart } from '#/flows/retrieveManageCart';
import { saveCartWithAllTravelers } from '#/flows/saveCartWithAllTravelers';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import { lookupTypes } from '#/services/lookupTypes';
import { retrievePNR } from '#/store/api/lookupActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { prepareBooking, defaultBookingOptions } from '../shared/prepareBooking';

interface DemoTrip {
  pnrCode: string;
  operation: OperationType;
}

interface FlowStart {
  load: () => Promise<{ default: Flow }>;
  trip?: DemoTrip;
  passProps?: FlowPassProps;
  prepare?: () => AppThunk<Promise<unknown>>;
}

const { CHECKIN, MANAGE } = OPERATION_TYPES;

const checkInTrip: DemoTrip = { pnrCode: 'ABIERT', operation: CHECKIN };
const manageBookingTrip: DemoTrip = { pnrCode: 'CAMBIA', operation: MANAGE };

const flowStarts = {
  BOOKING: {
    load: () => import('#/flows/bookingFlow'),
    passProps: { travelers: getTravelersCode(defaultBookingOptions.passengers), legToSelect: 0 },
    prepare: prepareBooking,
  },
  CHECKIN: { load: () => import('#/flows/checkinFlow'), trip: checkInTrip },
  CHECKIN_SEAT: { load: () => import('#/flows/checkinSeatFlow'), trip: checkInTrip },
  CHECKIN_BAGGAGE: { load: () => import('#/flows/checkinBaggageFlow'), trip: checkInTrip },
  CHECKIN_BAGGAGE_FROM_BOOKING: {
    load: () => import('#/flows/checkinBaggageFromBookingFlow'),
    trip: checkInTrip,
  },
  CHECKIN_EXTRAS_FROM_BOOKING: {
    load: () => import('#/flows/checkinExtrasFromBookingFlow'),
    trip: checkInTrip,
  },
  SKYTEAM_CHECKIN: {
    load: () => import('#/flows/skyTeamCheckinFlow'),
    trip: { pnrCode: 'ALIADO', operation: CHECKIN },
  },
  WAITING_LIST: {
    load: () => import('#/flows/checkinFlow'),
    trip: { pnrCode: 'ESPERA', operation: CHECKIN },
  },
  PURCHASE_EXTRA: { load: () => import('#/flows/purchaseExtraFlow'), trip: checkInTrip },
  UPGRADE: { load: () => import('#/flows/upgradeFlow'), trip: checkInTrip },
  FREQUENT_FLYER_NUMBER: {
    load: () => import('#/flows/frequentFlyerNumberFlow'),
    trip: checkInTrip,
  },
  SPECIAL_SERVICES: { load: () => import('#/flows/specialServicesFlow'), trip: checkInTrip },
  MANAGE_BOOKING: { load: () => import('#/flows/manageBookingFlow'), trip: manageBookingTrip },
  MANAGE_BOOKING_BAGGAGE: {
    load: () => import('#/flows/manageBookingBaggageFlow'),
    trip: manageBookingTrip,
  },
  MANAGE_BOOKING_SEAT: {
    load: () => import('#/flows/manageBookingSeatFlow'),
    trip: manageBookingTrip,
  },
  MANAGE_BAGGAGE_FROM_BOOKING: {
    load: () => import('#/flows/manageBaggageFromBookingFlow'),
    trip: manageBookingTrip,
  },
  MANAGE_EXTRAS_FROM_BOOKING: {
    load: () => import('#/flows/manageExtrasFromBookingFlow'),
    trip: manageBookingTrip,
  },
  MANAGE_FREQUENT_FLYER_NUMBER: {
    load: () => import('#/flows/manageFrequentFlyerNumberFlow'),
    trip: manageBookingTrip,
  },
  MYB_PAYMENT_ON_HOLD: {
    load: () => import('#/flows/mybPaymentOnHoldFlow'),
    trip: { pnrCode: 'APARTA', operation: MANAGE },
  },
} satisfies Partial<Record<FlowName, FlowStart>>;

export type StartableFlow = keyof typeof flowStarts;
export const startableFlows = Object.keys(flowStarts) as StartableFlow[];

const lastName = 'Rivera';

/**
 * Loads the reservation and saves its cart with all travelers selected, as the screens before a
 * flow do.
 */
const prepareTrip =
  ({ pnrCode, operation }: DemoTrip): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const params = { lastName, ticketNumber: pnrCode };
    await dispatch(retrievePNR(storefront, lookupTypes.TICKET, params, operation));
    const [leg] = getPNRUIModelByPNRCode(getState(), pnrCode)?.getAllLegs() ?? [];
    const legCode = leg?.legCode ?? '';
    const cart =
      operation === MANAGE
        ? await dispatch(retrieveManageCart({ pnrCode, lastName }))
        : getCartByPNRCodeAndLegCode(getState(), pnrCode, legCode);
    if (cart && !isFailure(cart))
      await saveCartWithAllTravelers({ dispatch, getState }, cart, pnrCode);
    return legCode;
  };

export const startFlow =
  (name: StartableFlow, screen: CallingScreen): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { load, trip, passProps, prepare }: FlowStart = flowStarts[name];
    const { default: flow } = await load();
    if (prepare) await dispatch(prepare());
    const codes = trip && { pnrCode: trip.pnrCode, legCode: await dispatch(prepareTrip(trip)) };
    flow.next(screen, { ...passProps, ...codes });
  };
