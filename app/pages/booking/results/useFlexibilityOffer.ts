import { useDispatch, useSelector } from 'react-redux';

import { EVENT_MARKETS_TYPES, EVENT_REGION_TYPES } from '#/analytics/purchaseLabels';
import { getFlightType } from '#/analytics/tripParameters';
import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { toggleFlexibilityDiff } from '#/store/booking/bookingFlowActions';
import { getSearchedRoute, isRoundTripSearched } from '#/store/booking/bookingResults';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const offerEvents = {
  shown: TrackingActions.trackEventUpsellShow,
  answered: TrackingActions.trackEventUpsellSelect,
  closed: TrackingActions.trackEventUpsellHide,
};

const trackFlexibilityOffer =
  (event: keyof typeof offerEvents, revenue: number, currencyCode: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { origin, destination } = getSearchedRoute(state);
    const { market, regionCode } = state.booking.detailedFares ?? {};
    dispatch(
      offerEvents[event]({
        route: `${origin?.code}-${destination?.code}`,
        flightType: getFlightType(getSearchForm(state).flightType),
        region: EVENT_REGION_TYPES[regionCode === 'MX' ? 'NATIONAL' : 'INTERNATIONAL'],
        id: EVENT_MARKETS_TYPES[market as keyof typeof EVENT_MARKETS_TYPES],
        position: 'Booking',
        currencyCode,
        revenueUpsellModal: revenue,
        creative: TranslateManager.get('NATIVE_BOOKING_ACCEPT_RESTRICTIONS_CTA'),
      }),
    );
  };

export const useFlexibilityOffer = (step: BookingStepControl) => {
  const dispatch = useDispatch<AppDispatch>();
  const isRoundTrip = useSelector(isRoundTripSearched);

  return async (cart: BookingShoppingCartUIModel): Promise<void> => {
    const offers = cart.shouldPrioritizeTripSummaryUpsellOffers ? cart.getUpsellOffers() : null;
    const priceDifference = cart.getUpsellPriceDifference();
    if (!isRoundTrip || !offers || priceDifference === null) {
      step.next();
      return;
    }
    const currency = cart.getCurrencyCode() ?? '';

    const createAnswerHandler =
      (changedCart: BookingShoppingCartUIModel, revenue: number) => async (modalId: string) => {
        await NavigationService.dismissModal(modalId);
        dispatch<{ type: string }>(toggleFlexibilityDiff(revenue));
        dispatch(trackFlexibilityOffer('answered', revenue, currency));
        await step.saveAndContinue(changedCart);
      };

    dispatch(trackFlexibilityOffer('shown', priceDifference, currency));
    await NavigationService.showModal({
      screen: ScreenNames.BOOKING_FLEXIBILITY_UPSELL_MODAL,
      topBarTransparent: true,
      passProps: {
        priceDifference,
        currency,
        onUpsellAccept: createAnswerHandler(cart.addAcceptUpsellEvent(offers), priceDifference),
        onUpsellCancel: createAnswerHandler(cart.addRejectUpsellEvent(offers.type), 0),
        onBack: () => dispatch(trackFlexibilityOffer('closed', 0, currency)),
      },
    });
  };
};
