import { useEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { getCartAncillaries } from '#/analytics/cartEvents';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { Medallia } from '#/config/Medallia';
import bookingFlow from '#/flows/bookingFlow';
import type { PaidBooking } from '#/models/booking/paidBooking';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { toggleFlexibilityDiff, updateBookingUpsell } from '#/store/booking/bookingFlowActions';
import { getBookingPurchase } from '#/store/orders/orderSelectors';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export const useTrackPurchase = (booking: PaidBooking): void => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const { language, storefront } = useConfig();
  useTrackScreenView('bookConfirmation');

  const trackPurchase = useEffectEvent(() => {
    const { pnrCode, transactionId, cart, confirmation } = booking;
    const purchase = getBookingPurchase(store.getState(), pnrCode);
    if (!purchase) return;
    dispatch(TrackingActions.trackEventPurchaseFlight(purchase));
    // These values belong to this purchase, so they are reset for the next one.
    dispatch<{ type: string }>(updateBookingUpsell());
    dispatch<{ type: string }>(toggleFlexibilityDiff(0));
    const { base, currencyCode } = cart.meta?.total?.currency ?? {};
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.VISTA_CONFIRMACION_COMPRA,
        extraBody: {
          itemAction: 'Purchase',
          order: {
            Product: {
              orderId: transactionId,
              totalValue: base,
              currency: currencyCode,
              lineItems: getCartAncillaries(cart),
            },
          },
        },
      }),
    );
    const choice = cart.fareChoices?.collection.first();
    const fare = choice?.legFare && 'items' in choice.legFare ? choice.legFare : null;
    const item = fare?.items?.collection[0];
    Medallia.showFlowFormAfterTimeout({
      language,
      storefront,
      flowObject: bookingFlow,
      itinerary: confirmation.getLegCodeByLegNumber(1) ?? '',
      travelers: cart.travelersCode ?? undefined,
      pathname: bookingFlow.pages.at(-1)?.path,
      pnr: pnrCode,
      lastPurchasecurrency: fare?.fareTotal?.currency?.currencyCode ?? '',
      formatpayment: confirmation.primaryPayment?.class ?? '',
      isBasicFareFamily: cart.isBasicFareFamily ?? false,
      isMadeUpsell: cart.isMadeUpsell ?? false,
      lastPurchaseisAltiva: choice?.segments?.collection[0]?.isAltivaAvailable ?? false,
      revenue: item?.totalForPassengersType ?? 0,
      revenuewithouttax: item?.totalFlightAndFeesForPassengersType ?? 0,
    });
  });
  useEffect(() => trackPurchase(), []);
};
