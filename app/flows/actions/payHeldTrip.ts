import { NavigationService } from '#/config/NavigationService';
import { MAIN_STACK, TabIndex } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/config/website/siteAddresses';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { HeldFares } from '#/models/trips/heldFares';
import { isPaidPNR } from '#/models/trips/onHold';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { Navigation } from '#/platform/navigation';
import { actionableCodes, isNotFound } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { retrieveManagePNR } from '#/store/api/lookupActions';
import { addManageCart } from '#/store/api/manageCartActions';
import { setIsPaidSomeFlightOnHold, setResevationStatusMyTrips } from '#/store/api/profileActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { ActionTypes, type AppDispatch, type AppThunk, isFailure } from '#/store/asyncActions';
import { callContactCenter } from '#/store/callContactCenter';
import { resetErrorHandling, setCustomErrorMessage, setOverlayIsOpen } from '#/store/errorActions';
import { askBeforePayment } from '#/store/purchases/askBeforePayment';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { whileWanted } from '#/store/whileWanted';
import { readIfRefused } from '#/store/trips/readChangedTrip';
import { addTripToProfile, refreshTrip } from '#/store/trips/tripActions';
import { getStoreOfTrip } from '#/store/trips/tripStatus';

import { beginFlow } from '../engine/beginFlow';
import { notePress } from '../engine/lastPress';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';
import { openTripPage } from './openTripPage';

type FareOfSegment = Pick<
  SegmentUIModel,
  'segmentCode' | 'fareAndCabinName' | 'fareFamily' | 'isAltivaOne' | 'isAltivaLight'
>;

declare module '../engine/FlowPassProps' {
  interface FlowPassProps {
    /** What the checkout of a held reservation shows of its fares. */
    pricePerPassengerTypeMap?: HeldFares | null;
    segmentsWithFareFamily?: readonly FareOfSegment[];
    flightItineraryType?: string;
    /** How the reservation was held. */
    pnrStatus?: string;
  }
}

const getFares = (reservation: ManagePNRUIModel): FareOfSegment[] =>
  reservation
    .getSegmentsForAllLegs()
    .map(({ segmentCode, fareAndCabinName, fareFamily, isAltivaOne, isAltivaLight }) => ({
      segmentCode,
      fareAndCabinName,
      fareFamily,
      isAltivaOne,
      isAltivaLight,
    }));

/** The airline has the reservation, but not for the app: its people can help. */
const offerCall =
  (code?: number | string): AppThunk =>
  (dispatch) => {
    const incident = {
      isFatal: false,
      code: code ?? '',
      actionable: actionableCodes.ABORT,
      status: 500,
      actionType: ActionTypes.RETRIEVE_MANAGE_PNR.START,
      errorMessage: TranslateManager.get('NATIVE_ERROR_CALL_CC_DESC'),
    };
    dispatch(
      setCustomErrorMessage({
        incident,
        customTitleButton: TranslateManager.get('NATIVE_ERROR_CALL_CC_CTA'),
        actionHandleContinue: () => {
          dispatch(resetErrorHandling());
          void NavigationService.dismissAllModals();
          dispatch(callContactCenter());
        },
      }),
    );
    dispatch(TrackingActions.trackEventAPIError({ incident }));
    dispatch(setOverlayIsOpen());
    void NavigationService.showErrorOverlay();
  };

/** Somebody has paid meanwhile. */
const showPaid =
  (pnrCode: string): AppThunk =>
  (dispatch) => {
    dispatch(setResevationStatusMyTrips(pnrCode, 'PAID'));
    dispatch(setIsPaidSomeFlightOnHold(true));
    NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
  };

/**
 * Manage booking does not know the trip. Once check-in is open the airline may still hold it: then the call is left,
 * and nobody reads that its time is over.
 */
const explainMissing =
  (pnrCode: string, code?: number | string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const found = await shownByScreen(dispatch)(refreshTrip({ pnrCode }));
    const { kind } = getPurchaseStatus(getState(), pnrCode);
    if (kind === 'paid') dispatch(showPaid(pnrCode));
    else if (!isFailure(found) && kind === 'held') dispatch(offerCall(code));
  };

interface HeldTrip {
  /** The screen that the payment starts from. */
  componentId: string;
  pnrCode: string;
  legCode: string;
}

interface AskedPayment extends HeldTrip {
  /** Nobody has left the screen, or pressed something else since. */
  isWanted: () => boolean;
}

const payInApp =
  (
    { componentId, pnrCode, legCode, isWanted }: AskedPayment,
    lastName: string,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const params = { lastName, ticketNumber: pnrCode };
    const lookup = retrieveManagePNR(getStorefront(getState()), lookupTypes.TICKET, params);
    const found = await shownByScreen(dispatch, isNotFound)(lookup);
    if (!isWanted()) return;
    if (isFailure(found) && isNotFound(found.incident)) {
      await dispatch(explainMissing(pnrCode, found.incident.code));
    }
    if (isFailure(found) || !(found instanceof ManagePNRCollectionUIModel)) return;
    const [reservation] = found.getAllPNR();
    if (!reservation) {
      dispatch(offerCall(found.warnings?.collection[0]?.code));
      return;
    }
    if (isPaidPNR(reservation.reservationStatus)) {
      dispatch(showPaid(pnrCode));
      return;
    }
    dispatch(addManageCart(reservation));
    const saved = await saveCartWithAllTravelers({ dispatch, getState }, reservation.cart, pnrCode);
    if (isFailure(saved)) {
      dispatch(readIfRefused(pnrCode, saved));
      return;
    }
    if (!isWanted()) return;
    await beginFlow(() => import('../mybPaymentOnHoldFlow'), componentId, {
      pnrCode,
      legCode,
      pricePerPassengerTypeMap: reservation.pricePerPassengerTypeMap,
      segmentsWithFareFamily: getFares(reservation),
      flightItineraryType: reservation.flightItineraryType,
      pnrStatus: reservation.reservationStatus,
    });
  };

const payOnSite =
  (pnrCode: string, lastName: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    await dispatch(
      openTripPage({
        pnrCode,
        title: TranslateManager.get('NATIVE_PAYMENT_MYB_TITLE'),
        uri: urlCyC(getStorefront(state), getLanguage(state), 'PAYMENT', {
          pnr: pnrCode,
          lastName,
        }),
      }),
    );
    dispatch(setIsPaidSomeFlightOnHold(true));
  };

interface Opening {
  pnrCode: string;
  end: Promise<void>;
  isOver: boolean;
  isLast: () => boolean;
}

/** The payment that was asked for last. */
let last: Opening | undefined;

/** The airline's page closes when it likes, perhaps as another payment begins: it opens by `dispatchAlways`. */
const startPayment =
  (trip: AskedPayment, dispatchAlways: AppDispatch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const kind = await dispatch(askBeforePayment(trip.pnrCode));
    // The screen tells what became of it.
    if (kind !== 'held') return;
    // What was just booked may still be on its way to the member's list, which tells who has sold it.
    if (!getStoreOfTrip(getState(), trip.pnrCode)) await dispatch(addTripToProfile(trip));
    if (!trip.isWanted()) return;
    const state = getState();
    const store = getStoreOfTrip(state, trip.pnrCode);
    const lastName = getPNRUIModelByPNRCode(state, trip.pnrCode)?.lastName ?? '';
    const isSoldHere = store.toLowerCase() === getStorefront(state).toLowerCase();
    await (isSoldHere
      ? dispatch(payInApp(trip, lastName))
      : dispatchAlways(payOnSite(trip.pnrCode, lastName)));
  };

/**
 * Pays a reservation that is held: in the app when this market has sold it to the member, and else on the
 * airline's site. It settles when the payment is on the screen. A second press meanwhile changes nothing, and one for
 * something else takes the place of the first.
 */
export const payHeldTrip =
  (trip: HeldTrip): AppThunk<Promise<void>> =>
  (dispatch) => {
    const { pnrCode, componentId } = trip;
    if (last && !last.isOver && last.isLast() && last.pnrCode === pnrCode) return last.end;
    const isLast = notePress();
    const own: Opening = { pnrCode, end: Promise.resolve(), isOver: false, isLast };
    last = own;
    const isWanted = () => isLast() && Navigation.isSeen(componentId);
    const asked = { ...trip, isWanted };
    own.end = whileWanted(
      shownByScreen(dispatch, () => !isWanted()),
      isLast,
    )(startPayment(asked, dispatch)).finally(() => {
      own.isOver = true;
    });
    return own.end;
  };
