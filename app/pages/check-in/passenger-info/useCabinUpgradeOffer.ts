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

/** Offers a better cabin to whoever begins to manage a trip that can have one. */
export const useCabinUpgradeOffer = (
  { props, isManageBooking }: StepControl,
  { cart, pnr }: StepTrip,
  passengerIndex: number,
): void => {
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const isBeingPaid = useSelector((state: RootState) => hasPendingOrder(state, pnr.pnrCode));

  const begin = useEffectEvent(() => {
    const action = InteractionStudioEventNames.PAGINA_ADMINISTRA_VIAJE;
    void dispatch(retrieveISEvents({ action }));
    const isOffered =
      isManageBooking &&
      !props.skipUpgrade &&
      passengerIndex === 0 &&
      cart.shouldOfferCabinUpgrade() &&
      !pnr.hasAllSegmentsExcludedFromMYBUpgrade() &&
      // What was paid is offered no more.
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
        // The better cabin is in the airline's cart, not in the one that is shown.
        onUpgradeSuccess: () => dispatch(reloadManageBookingCart(props)),
      },
    });
  });
  useEffect(() => begin(), []);
};
