import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import type { BookingStepControl } from '#/components/step';
import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import {
  getInsuredTravelers,
  getTravelersForGroupInsurance,
} from '#/models/booking/insuredTravelers';
import { Navigation } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { BookingTravelInsurance } from './BookingTravelInsurance';
import {
  findInsuranceSale,
  getInsuranceCost,
  isInsuranceInCart,
  getUninsuredNames,
} from './insurance';

export const useInsuranceStep = (step: BookingStepControl, cart: BookingShoppingCartUIModel) => {
  const t = useTranslations();
  const { storefront } = useConfig();
  const { componentId, flowObject } = step.props;
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries);
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const sale = findInsuranceSale(offers, storefront);
  const product = sale?.kind === 'group' ? sale.offer.ancillary : undefined;
  const hasInsurance = sale !== undefined && isInsuranceInCart(cart, product);
  const isOffered =
    sale?.kind === 'group'
      ? hasInsurance || getTravelersForGroupInsurance(cart, sale.offer.ancillary!).length > 0
      : // With a fare lock, no covers are sold. The notice still lets the user remove covers that
        // were selected before.
        sale && getInsuredTravelers(cart, offers).length > 0 && !cart.isFareLockOfferSelected;
  const cost = getInsuranceCost(cart, product);
  const price = cost > 0 ? `: ${MessageFormat.formatPrice(cost, cart.getCurrencyCode())}` : '';
  const names = getUninsuredNames(cart);

  const openOffer = () => {
    if (sale?.kind !== 'group') return setIsDialogOpen(true);
    return NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE,
      passProps: {
        flowObject,
        ancillary: sale.offer,
        // Saves only if the user goes back to this step, not if they leave the whole booking.
        onLeave: (changedCart) =>
          void (Navigation.getTopScreenId() === componentId && step.save(changedCart)),
      },
    });
  };
  return {
    continueToPayment: () => (isOffered ? openOffer() : step.next()),
    notice: hasInsurance && (
      <Notice
        kind={names ? 'info' : 'success'}
        title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
        action={{ label: t('NATIVE_ANCILLARIES_MODIFY'), onPress: openOffer }}
      >
        {names
          ? t('NATIVE_BOOKING_INSURANCE_UNINSURED', { names })
          : `${t('NATIVE_BOOKING_TRAVELER_INSURANCE_PROTECTED')}${price}`}
      </Notice>
    ),
    offerDialog: (
      <BookingTravelInsurance
        cart={cart}
        isVisible={isDialogOpen}
        onClose={() => setIsDialogOpen(false)}
        onAccept={() => {
          setIsDialogOpen(false);
          step.next();
        }}
      />
    ),
  };
};
