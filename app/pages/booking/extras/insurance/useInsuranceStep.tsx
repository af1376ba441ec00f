import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import type { BookingStepControl } from '#/components/step';
import { useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { Navigation } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getTravelersNameToShow } from '#/store/bookingSelectors';
import { useConfig } from '#/store/storeHooks';

import { BookingTravelInsurance } from './BookingTravelInsurance';
import { findInsuranceSale, getInsuranceCost, isInsured, listUninsured } from './insurance';

/** The offer of an insurance on the way to the payment. Who has declined it is not asked again. */
export const useInsuranceStep = (step: BookingStepControl, cart: BookingShoppingCartUIModel) => {
  const t = useTexts();
  const { storefront } = useConfig();
  const { componentId, flowObject } = step.props;
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries);
  const isAnswered = useSelector(
    ({ booking }: RootState) => booking.enableInsuranceAncillarySelect,
  );
  const [isAsking, setAsking] = useState(false);
  const insurable = cart.getNonInfantAndNonOlderAdultsTravelersCollection() ?? [];
  const sale = insurable.length > 0 ? findInsuranceSale(offers, storefront) : undefined;
  const product = sale?.kind === 'party' ? sale.offer.ancillary : undefined;
  const hasInsurance = sale !== undefined && isInsured(cart, product);
  // Covers are not sold with a held fare. Whoever had chosen them before can still give them back.
  const isOffered = sale?.kind === 'party' || (sale && !cart.isFareLockOfferSelected);
  const hasDeclined = isOffered && isAnswered && !hasInsurance;
  const cost = getInsuranceCost(cart, product);
  const price = cost > 0 ? `: ${MessageFormat.formatPrice(cost, cart.getCurrencyCode())}` : '';
  const uninsured = listUninsured(cart);
  const describe = () => {
    if (uninsured.length === 0)
      return `${t('NATIVE_BOOKING_TRAVELER_INSURANCE_PROTECTED')}${price}`;
    if (uninsured.length === cart.getNumberOfNonInfantTravelers())
      return t('NATIVE_BOOKING_INSURANCE_DECLINED');
    const names = getTravelersNameToShow(uninsured).join(', ');
    return t('NATIVE_BOOKING_INSURANCE_UNINSURED', { names });
  };

  const ask = () => {
    if (sale?.kind !== 'party') return setAsking(true);
    return NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE,
      passProps: {
        flowObject,
        ancillary: sale.offer,
        // Whoever leaves the whole booking has given up the choice with it.
        onLeave: (changed) =>
          void (Navigation.getTopScreenId() === componentId && step.save(changed)),
      },
    });
  };
  return {
    goOn: () => (isOffered && !hasDeclined ? ask() : step.next()),
    notice: (hasInsurance || hasDeclined) && (
      <Notice
        kind={uninsured.length === 0 ? 'good' : 'info'}
        title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
        action={{ label: t('NATIVE_ANCILLARIES_MODIFY'), onPress: ask }}
      >
        {describe()}
      </Notice>
    ),
    question: (
      <BookingTravelInsurance
        cart={cart}
        isVisible={isAsking}
        onClose={() => setAsking(false)}
        onAccept={() => {
          setAsking(false);
          step.next();
        }}
      />
    ),
  };
};
