import { sendFullStoryEvent } from '#/config/fullStory';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { beginFlow } from '#/flows/engine/beginFlow';
import { setCurrentTrip } from '#/flows/engine/setCurrentTrip';
import {
  openBoardingPasses,
  openStandbyList,
  openUpgradeList,
  startCheckIn,
} from '#/flows/actions/legActions';
import { manageLeg, loadManageBookingCart } from '#/flows/actions/manageLeg';
import TripTouchEventLabels from '#/flows/tracking/TripTouchEventLabels';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isExternalLeg, isServedByManageBooking } from '#/models/trips/checkinTiming';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { isConnected } from '#/platform/network';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { confirmPartnerCheckIn } from './confirmPartnerCheckIn';
import type { LegActionName } from './getLegActions';

interface LegActionContext {
  componentId: string;
  isDetail: boolean;
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

type ActionStarter = (trip: LegActionContext & { segment: string }) => AppThunk<unknown>;

const getLegCodes = ({ pnr, leg }: LegActionContext) => ({
  pnrCode: pnr.pnrCode,
  legCode: leg.legCode,
});

/** Analytics count these presses only on the page of the flight. */
const track = (event: string, segment: string) =>
  TrackingActions.trackEventTouchTripEvent({ event, segment });

const checkIn: ActionStarter = (trip) => (dispatch) => {
  const { componentId, leg, pnr, segment } = trip;
  dispatch(TrackingActions.trackEventTouchEventCheckin(segment));
  sendFullStoryEvent('CheckinAppButton', { pnrCode: pnr.pnrCode });
  if (!isExternalLeg(leg) || leg.isStandByReservation()) {
    return dispatch(startCheckIn({ componentId, ...getLegCodes(trip) }));
  }
  return dispatch(confirmPartnerCheckIn(leg, pnr.pnrCode));
};

const manage: ActionStarter = (trip) => (dispatch) => {
  dispatch(TrackingActions.trackEventTouchEventManage(trip.segment));
  sendFullStoryEvent('ManageAppButton', { pnrCode: trip.pnr.pnrCode });
  return dispatch(
    manageLeg({ componentId: trip.componentId, part: 'everything', ...getLegCodes(trip) }),
  );
};

/** Before check-in opens, the cart of the whole trip sells the cabin upgrade. */
const upgradeManagedTrip: ActionStarter =
  ({ componentId, pnr, leg }) =>
  async (dispatch, getState) => {
    // Analytics assign the purchase to the current trip, and no flow sets that here.
    setCurrentTrip({ dispatch, getState }, pnr.pnrCode, leg.legCode);
    const cart = await dispatch(loadManageBookingCart({ componentId, pnrCode: pnr.pnrCode }));
    if (!cart) return;
    await NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER,
      passProps: {
        storefront: getStorefront(getState()),
        cart,
        pnrUIModel: pnr,
        legCode: leg.legCode,
      },
    });
  };

const upgrade: ActionStarter = (trip) => async (dispatch) => {
  dispatch(TrackingActions.trackEventTouchEventUpgrade(trip.segment));
  if (isServedByManageBooking(trip.leg)) {
    await dispatch(upgradeManagedTrip(trip));
    return;
  }
  await beginFlow(() => import('#/flows/upgradeFlow'), trip.componentId, getLegCodes(trip));
};

const passes: ActionStarter = (trip) => (dispatch) => {
  dispatch(TrackingActions.trackEventWLBoardingPassMyTrips());
  if (trip.isDetail) dispatch(track(TripTouchEventLabels.BOARDING_PASS, trip.segment));
  return dispatch(openBoardingPasses(getLegCodes(trip)));
};

/** Manage booking changes bags and seats until check-in opens, and check-in from then on. */
const changeExtras =
  (part: 'bags' | 'seats'): ActionStarter =>
  (trip) =>
  async (dispatch) => {
    const label = part === 'bags' ? 'ADD_BAGS' : 'CHANGE_SEATS';
    if (isServedByManageBooking(trip.leg)) {
      dispatch(track(TripTouchEventLabels[`${label}_MYB`], trip.segment));
      await dispatch(manageLeg({ componentId: trip.componentId, part, ...getLegCodes(trip) }));
      return;
    }
    const hasCheckedIn = trip.pnr
      .getAllLegs()
      .some(({ legCode }) => getIsAnyUserCheckedIn(trip.pnr, legCode));
    const event = hasCheckedIn ? (`${label}_AFTER_WCI` as const) : (`${label}_WCI` as const);
    dispatch(track(TripTouchEventLabels[event], trip.segment));
    const load =
      part === 'bags'
        ? () => import('#/flows/checkinBaggageFlow')
        : () => import('#/flows/checkinSeatFlow');
    await beginFlow(load, trip.componentId, getLegCodes(trip));
  };

const standByList: ActionStarter = (trip) => (dispatch) => {
  dispatch(TrackingActions.trackEventWLViewListMyTrips());
  dispatch(track(TripTouchEventLabels.STBY_LIST, trip.segment));
  return openStandbyList(getLegCodes(trip));
};

const upgradeList: ActionStarter = (trip) => (dispatch) => {
  dispatch(track(TripTouchEventLabels.UPGRADE_LIST, trip.segment));
  return openUpgradeList(getLegCodes(trip));
};

const actionStarters: Record<LegActionName, ActionStarter> = {
  checkIn,
  manage,
  upgrade,
  passes,
  bags: changeExtras('bags'),
  seats: changeExtras('seats'),
  standByList,
  upgradeList,
};

export const isAvailableOffline = (name: LegActionName): boolean => name === 'passes';

export const startLegAction =
  (name: LegActionName, trip: LegActionContext): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    if (!isConnected() && !isAvailableOffline(name)) return showNoInternetMessage();
    const { departureAirportCode, arrivalAirportCode } = trip.leg;
    const segment = `${departureAirportCode} | ${arrivalAirportCode}`;
    return dispatch(actionStarters[name]({ ...trip, segment }));
  };
