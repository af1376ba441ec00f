import { NavigationService } from '#/config/NavigationService';
import { showTripsTab } from '#/config/showTrips';
import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/config/website/siteUrls';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { HoldFares } from '#/models/trips/holdFares';
import { hasReservationEnded, isPaidPNR } from '#/models/trips/onHold';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { Navigation } from '#/platform/navigation';
import { actionableCodes, isNotFound } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { retrieveManagePNR } from '#/store/api/lookupActions';
import { ActionTypes, type AppDispatch, type AppThunk, isFailure } from '#/store/asyncActions';
import { callContactCenter } from '#/store/callContactCenter';
import { addManageCart } from '#/store/cart/manageCartActions';
import {
  resetErrorHandling,
  setCustomErrorMessage,
  setOverlayIsOpen,
} from '#/store/errors/errorActions';
import { cashPaymentAcknowledged } from '#/store/orders/orderActions';
import {
  setIsPaidSomeFlightOnHold,
  setResevationStatusMyTrips,
} from '#/store/profile/profileActions';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';
import { getPurchaseStatus, isTripPaid } from '#/store/purchases/purchaseStatus';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { refreshTripIfRejected } from '#/store/trips/refreshTripAfterPurchase';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';
import { addTripToProfile, refreshTrip } from '#/store/trips/tripActions';
import { getTripStorefront } from '#/store/trips/tripStatus';

import { beginFlow } from '../engine/beginFlow';
import { trackPress } from '../engine/trackPress';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';
import { openTripWebPage } from './openTripWebPage';

type FareOfSegment = Pick<
  SegmentUIModel,
  'segmentCode' | 'fareAndCabinName' | 'fareFamily' | 'isAltivaOne' | 'isAltivaLight'
>;

declare module '../engine/FlowPassProps' {
  interface FlowPassProps {
    pricePerPassengerTypeMap?: HoldFares | null;
    segmentsWithFareFamily?: readonly FareOfSegment[];
    flightItineraryType?: string;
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

/**
 * The server has the reservation, but does not return it to the app, so the contact center has to
 * help.
 */
const showContactCenterError =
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

const markAsPaid =
  (pnrCode: string): AppThunk =>
  (dispatch) => {
    dispatch(setResevationStatusMyTrips(pnrCode, 'PAID'));
    dispatch(setIsPaidSomeFlightOnHold(true));
    showTripsTab();
  };

/**
 * Manage booking did not find the hold. If check-in still finds it, the user is asked to call, and
 * does not read that the hold has expired.
 */
const handleMissingHold =
  (pnrCode: string, code?: number | string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const found = await restrictDispatch(dispatch, { showsFailure: false })(
      refreshTrip({ pnrCode }),
    );
    const { kind } = getPurchaseStatus(getState(), pnrCode);
    if (kind === 'paid') dispatch(markAsPaid(pnrCode));
    else if (!isFailure(found) && kind === 'held') dispatch(showContactCenterError(code));
  };

interface Hold {
  componentId: string;
  pnrCode: string;
  legCode: string;
}

interface HoldPaymentRequest extends Hold {
  isCurrent: () => boolean;
}

const payInApp =
  (
    { componentId, pnrCode, legCode, isCurrent }: HoldPaymentRequest,
    lastName: string,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const params = { lastName, ticketNumber: pnrCode };
    const lookup = retrieveManagePNR(getStorefront(getState()), lookupTypes.TICKET, params);
    const found = await restrictDispatch(dispatch, {
      showsFailure: (incident) => !isNotFound(incident),
    })(lookup);
    if (!isCurrent()) return;
    if (isFailure(found) && isNotFound(found.incident)) {
      await dispatch(handleMissingHold(pnrCode, found.incident.code));
    }
    if (isFailure(found) || !(found instanceof ManagePNRCollectionUIModel)) return;
    const [reservation] = found.getAllPNR();
    if (!reservation) {
      dispatch(showContactCenterError(found.warnings?.collection[0]?.code));
      return;
    }
    if (hasReservationEnded(reservation.reservationStatus)) {
      await dispatch(handleMissingHold(pnrCode));
      return;
    }
    if (isPaidPNR(reservation.reservationStatus)) {
      dispatch(markAsPaid(pnrCode));
      return;
    }
    dispatch(addManageCart(reservation));
    const saved = await saveCartWithAllTravelers({ dispatch, getState }, reservation.cart, pnrCode);
    if (isFailure(saved)) {
      dispatch(refreshTripIfRejected(pnrCode, saved));
      return;
    }
    if (!isCurrent()) return;
    await beginFlow(() => import('../mybPaymentOnHoldFlow'), componentId, {
      pnrCode,
      legCode,
      pricePerPassengerTypeMap: reservation.pricePerPassengerTypeMap,
      segmentsWithFareFamily: getFares(reservation),
      flightItineraryType: reservation.flightItineraryType,
      pnrStatus: reservation.reservationStatus,
    });
  };

const payOnWebsite =
  ({ pnrCode, isCurrent }: HoldPaymentRequest, lastName: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    await dispatch(
      openTripWebPage({
        pnrCode,
        title: TranslateManager.get('NATIVE_PAYMENT_MYB_TITLE'),
        uri: urlCyC(getStorefront(state), getLanguage(state), 'PAYMENT', {
          pnr: pnrCode,
          lastName,
        }),
        // The page accepts cards only, so the payment did not come from a shop.
        onRefreshed: () => {
          if (!isTripPaid(getState(), pnrCode)) return;
          dispatch(cashPaymentAcknowledged(pnrCode));
          // Home shows a trip that is far away only until it is paid.
          if (isCurrent()) showTripsTab();
        },
      }),
    );
    dispatch(setIsPaidSomeFlightOnHold(true));
  };

interface PendingPayment {
  pnrCode: string;
  end: Promise<void>;
  isOver: boolean;
  isLast: () => boolean;
}

let latestPayment: PendingPayment | undefined;

/**
 * The airline's page needs `dispatchAlways`: it may close when another payment has already begun,
 * and the trip has to be loaded all the same.
 */
const startPayment =
  (trip: HoldPaymentRequest, dispatchAlways: AppDispatch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const kind = await dispatch(fetchPurchaseStatus(trip.pnrCode));
    if (kind !== 'held') return;
    // The member's list of trips says in which market a hold was sold. A new booking may not be on
    // the list yet.
    if (!getTripStorefront(getState(), trip.pnrCode)) await dispatch(addTripToProfile(trip));
    if (!trip.isCurrent()) return;
    const state = getState();
    const store = getTripStorefront(state, trip.pnrCode);
    const lastName = getPNRUIModelByPNRCode(state, trip.pnrCode)?.lastName ?? '';
    const isSoldHere = store.toLowerCase() === getStorefront(state).toLowerCase();
    await (isSoldHere
      ? dispatch(payInApp(trip, lastName))
      : dispatchAlways(payOnWebsite(trip, lastName)));
  };

/**
 * Pays for a hold: in the app if the member has booked it in this market, otherwise on the
 * airline's website. Resolves when the payment is on the screen. A second press for the same hold
 * is ignored until then, and a press for something else replaces it.
 */
export const payHold =
  (trip: Hold): AppThunk<Promise<void>> =>
  (dispatch) => {
    const { pnrCode, componentId } = trip;
    if (
      latestPayment &&
      !latestPayment.isOver &&
      latestPayment.isLast() &&
      latestPayment.pnrCode === pnrCode
    )
      return latestPayment.end;
    const isLast = trackPress();
    const payment: PendingPayment = { pnrCode, end: Promise.resolve(), isOver: false, isLast };
    latestPayment = payment;
    const isCurrent = () => isLast() && Navigation.isVisible(componentId);
    const request = { ...trip, isCurrent };
    payment.end = restrictDispatch(dispatch, {
      isCurrent: isLast,
      showsFailure: isCurrent,
    })(startPayment(request, dispatch)).finally(() => {
      payment.isOver = true;
    });
    return payment.end;
  };
