import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { getLegRoute } from '#/analytics/legParameters';
import { getTrackEventMYBStepParams } from '#/analytics/stepParameters';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { isManageBooking } from '#/config/flowTypes';
import { Medallia } from '#/config/Medallia';
import { getTrackEventCheckInStepParams } from '#/flows/tracking/checkInTracking';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import { getFlowPageName, getFlowType } from '#/flows/tracking/flowTracking';
import { logB2B2C } from '#/flows/tracking/logB2B2C';
import { TripTypes } from '#/models/booking/tripTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import {
  getTimaticNotOKPassengers,
  getTimaticRequiredPassengers,
} from '#/models/cart/timaticPassengers';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isRoundTrip } from '#/models/trips/itinerary';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getAddPromotionImpressionData } from '#/models/trips/legTravelers';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import type { ConfirmationSummary } from './getConfirmationSummary';

interface TrackedConfirmation {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
  leg?: BookedLegUIModel | null;
  cart?: CartPNR;
  confirmation: PaymentConfirmation | null;
  summary: ConfirmationSummary;
}

const getCheckInType = ({ isConfirmed, hasPayment }: ConfirmationSummary): string => {
  if (!isConfirmed) return 'Failure';
  return hasPayment ? 'Success with payment' : 'Success without payment';
};

export const useTrackConfirmation = (report: TrackedConfirmation): void => {
  const { flowObject, pnr, leg, cart, confirmation, summary } = report;
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const isManage = isManageBooking(flowObject);
  const screenName = getFlowPageName(
    isManage ? 'update' : 'boardingpass',
    flowObject,
    summary.hasPayment,
  );
  useTrackScreenView(screenName);

  const reportManaged = (trip: PNRUIModel, managed: BookedLegUIModel) => {
    const { departureAirportCode, arrivalAirportCode, departureDateTime } = managed;
    const params = {
      departureAirportCode,
      arrivalAirportCode,
      departureDateTime,
      typeFlight: isRoundTrip(trip.getAllLegs()) ? TripTypes.ROUND_TRIP : TripTypes.ONE_WAY,
      step: screenName,
      PNR: trip.pnrCode,
    };
    dispatch(TrackingActions.trackEventMYBStep(getTrackEventMYBStepParams(params)));
    if (getFlowType(flowObject) === FlowNames.MANAGE_BOOKING_SEAT) {
      logB2B2C(trip, leg, cart?.getTravelerArray());
    }
  };

  const reportCheckIn = (trip: PNRUIModel, checkedIn: BookedLegUIModel, done: CartPNR) => {
    const models = { shoppingCartModel: done, pnrUIModel: trip, legUIModel: checkedIn };
    dispatch(
      TrackingActions.trackEventCheckinStep({
        ...getTrackEventCheckInStepParams({ ...models, stepCheckin: screenName }),
        checkinType: getCheckInType(summary),
      }),
    );
    if (getTimaticRequiredPassengers(done.travelerInfo).length > 0) {
      const refused = getTimaticNotOKPassengers(done.travelerInfo).length;
      dispatch(
        TrackingActions.trackEventCheckinTimatic({
          checkinType: refused > 0 ? 'Check-in Failed' : 'Check-in Success',
          passengersNumber: done.getAllTravelers().size,
          passengersNumberFail: refused,
          checkinRoute: getLegRoute(checkedIn),
          PNR: trip.pnrCode,
        }),
      );
    }
  };

  const start = useEffectEvent(() => {
    dispatch(TrackingActions.trackEventScreenViews({ screenName: 'paymentConfirmation' }));
    if (pnr && leg && isManage) reportManaged(pnr, leg);
    if (pnr && leg && cart && !isManage) reportCheckIn(pnr, leg, cart);
    if (pnr?.tsaRequired) dispatch(TrackingActions.trackEventTSAImpression());
    if (pnr?.corporateRecognition && leg) {
      const shown = getAddPromotionImpressionData(pnr, leg);
      dispatch(TrackingActions.trackEventAddPromotionImpressionCR({ ...shown, position: 1 }));
    }
    const [payment] = confirmation?.paymentSummary ?? [];
    const { total = 0, base = 0 } = (payment && confirmation?.cart.currencyTotal) || {};
    return Medallia.showFlowFormAfterTimeout({
      language,
      storefront,
      flowObject,
      pathname: flowObject.pages.at(-1)?.path,
      itinerary: leg?.legCode,
      travelers: confirmation?.cart.travelersCode,
      pnr: pnr?.pnrCode,
      lastPurchasecurrency: payment ? (confirmation?.cart.currencyTotal.currencyCode ?? '') : '',
      formatpayment: payment?.class ?? '',
      isBasicFareFamily: false,
      isMadeUpsell: false,
      lastPurchaseisAltiva: false,
      revenue: total,
      revenuewithouttax: base,
    });
  });
  useEffect(() => {
    start();
  }, []);
};
