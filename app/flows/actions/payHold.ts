import { NavigationService } from '#/config/NavigationService';
import { MAIN_STACK, TabIndex } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/config/website/siteUrls';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { HoldFares } from '#/models/trips/holdFares';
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
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { cancelUnless } from '#/store/cancellation';
import { refreshTripIfRejected } from '#/store/trips/refreshTripAfterPurchase';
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
    /** What the checkout of a held reservation shows of its fares. */
    pricePerPassengerTypeMap?: HoldFares | null;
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

/** Somebody has paid meanwhile. */
const markAsPaid =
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
const handleMissingHold =
  (pnrCode: string, code?: number | string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const found = await suppressErrorOverlay(dispatch)(refreshTrip({ pnrCode }));
    const { kind } = getPurchaseStatus(getState(), pnrCode);
    if (kind === 'paid') dispatch(markAsPaid(pnrCode));
    else if (!isFailure(found) && kind === 'held') dispatch(showContactCenterError(code));
  };

interface Hold {
  /** The screen that the payment starts from. */
  componentId: string;
  pnrCode: string;
  legCode: string;
}

interface HoldPaymentRequest extends Hold {
  /** Nobody has left the screen, or pressed something else since. */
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
    const found = await suppressErrorOverlay(dispatch, isNotFound)(lookup);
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
  (pnrCode: string, lastName: string): AppThunk<Promise<void>> =>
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

/** The payment that was asked for last. */
let last: PendingPayment | undefined;

/** The airline's page closes when it likes, perhaps as another payment begins: it opens by `dispatchAlways`. */
const startPayment =
  (trip: HoldPaymentRequest, dispatchAlways: AppDispatch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const kind = await dispatch(fetchPurchaseStatus(trip.pnrCode));
    // The screen tells what became of it.
    if (kind !== 'held') return;
    // What was just booked may still be on its way to the member's list, which tells who has sold it.
    if (!getTripStorefront(getState(), trip.pnrCode)) await dispatch(addTripToProfile(trip));
    if (!trip.isCurrent()) return;
    const state = getState();
    const store = getTripStorefront(state, trip.pnrCode);
    const lastName = getPNRUIModelByPNRCode(state, trip.pnrCode)?.lastName ?? '';
    const isSoldHere = store.toLowerCase() === getStorefront(state).toLowerCase();
    await (isSoldHere
      ? dispatch(payInApp(trip, lastName))
      : dispatchAlways(payOnWebsite(trip.pnrCode, lastName)));
  };

/**
 * Pays a reservation that is held: in the app when this market has sold it to the member, and else on the
 * airline's site. It settles when the payment is on the screen. A second press meanwhile changes nothing, and one for
 * something else takes the place of the first.
 */
export const payHold =
  (trip: Hold): AppThunk<Promise<void>> =>
  (dispatch) => {
    const { pnrCode, componentId } = trip;
    if (last && !last.isOver && last.isLast() && last.pnrCode === pnrCode) return last.end;
    const isLast = trackPress();
    const own: PendingPayment = { pnrCode, end: Promise.resolve(), isOver: false, isLast };
    last = own;
    const isCurrent = () => isLast() && Navigation.isVisible(componentId);
    const asked = { ...trip, isCurrent };
    own.end = cancelUnless(
      suppressErrorOverlay(dispatch, () => !isCurrent()),
      isLast,
    )(startPayment(asked, dispatch)).finally(() => {
      own.isOver = true;
    });
    return own.end;
  };
