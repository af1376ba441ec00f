import { type Ref, useImperativeHandle, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getTravelersForGroupInsurance } from '#/models/booking/insuredTravelers';
import type { RootState } from '#/store/asyncActions';

import { InsuranceOffer } from './InsuranceOffer';

const TRAVEL_INSURANCE_TYPE = 'SVI';

export interface InsuranceBeforePaymentHandle {
  payOrOffer: () => unknown;
}

interface Props {
  ref: Ref<InsuranceBeforePaymentHandle>;
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
  pay: () => unknown;
}

/**
 * Offers insurance once if the user pays without it. Accepting it only changes the cart: the user
 * pays the new total with another press. The page calls `payOrOffer` through the ref, so that it
 * does not render again when the offer opens or closes.
 */
export const InsuranceBeforePayment = ({ ref, step, cart, pay }: Props) => {
  // The extras page may not show this insurance, so it is looked up among all offers.
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries?.collection);
  const [isOpen, setIsOpen] = useState(false);
  const [hasDeclined, setHasDeclined] = useState(false);
  const offer = offers?.find(
    (ancillaryOffer) =>
      'ancillary' in ancillaryOffer && ancillaryOffer.ancillary?.type === TRAVEL_INSURANCE_TYPE,
  );
  const product = offer && 'ancillary' in offer ? offer.ancillary : undefined;
  const insurableTravelers = product ? getTravelersForGroupInsurance(cart, product) : [];
  const isOffered =
    !hasDeclined &&
    insurableTravelers.length > 0 &&
    !cart.isFareLockOfferSelected &&
    !cart.hasTravelerWithAncillaryItem(offer!);
  useImperativeHandle(ref, () => ({ payOrOffer: () => (isOffered ? setIsOpen(true) : pay()) }));

  const addInsurance = async () => {
    const ids = insurableTravelers.flatMap(({ indexId }) => indexId ?? []);
    await step.save(cart.setTravelerAncillaryToMultipleTravelers(ids, [], product!));
    setIsOpen(false);
  };
  const payWithoutInsurance = () => {
    setHasDeclined(true);
    setIsOpen(false);
    pay();
  };
  return (
    <InsuranceOffer
      visible={isOpen}
      price={product?.currency}
      selectInsurance={() => void addInsurance()}
      continueWithoutInsurance={payWithoutInsurance}
    />
  );
};
