import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { hasPendingOrder } from '#/store/orders/orderSelectors';
import { getStorefront } from '#/store/sessionSelectors';

import { reloadManageBookingCart } from '../shared/manageBookingCart';
import { getAvailableUpgrades } from '../shared/availableUpgrades';

export const useCabinUpgradeOffer = (
  { props, isManageBooking }: StepControl,
  { cart, pnr }: StepTrip,
  passengerIndex: number,
): void => {
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const isBeingPaid = useSelector((state: RootState) => hasPendingOrder(state, pnr.pnrCode));

  const offerUpgrade = useEffectEvent(() => {
    const action = InteractionStudioEventNames.PAGINA_ADMINISTRA_VIAJE;
    void dispatch(retrieveISEvents({ action }));
    const isOffered =
      isManageBooking &&
      !props.skipUpgrade &&
      passengerIndex === 0 &&
      cart.shouldOfferCabinUpgrade() &&
      !pnr.hasAllSegmentsExcludedFromMYBUpgrade() &&
      getAvailableUpgrades(cart, pnr).length > 0 &&
      !isBeingPaid;
    if (!isOffered) return;
    void NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER,
      passProps: {
        storefront,
        cart,
        pnrUIModel: pnr,
        legCode: props.legCode,
        // Only the server's cart contains the upgrade, and not the one on the screen.
        onUpgradeSuccess: () => dispatch(reloadManageBookingCart(props)),
      },
    });
  });
  useEffect(() => offerUpgrade(), []);
};
