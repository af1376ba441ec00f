import { type Ref, useImperativeHandle, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getTravelersForGroupInsurance } from '#/models/booking/insuredTravelers';
import type { RootState } from '#/store/asyncActions';

import { InsuranceOffer } from './InsuranceOffer';

const TRAVEL_INSURANCE = 'SVI';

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
 * Offers the insurance to who pays without one, once more and once. Taking it only changes the cart: its new total is
 * paid by another press. The page around it asks by `payOrOffer`, and is not drawn again as the offer comes and goes.
 */
export const InsuranceBeforePayment = ({ ref, step, cart, pay }: Props) => {
  // It has no box among the extras.
  const offers = useSelector(({ booking }: RootState) => booking.ancillaries?.collection);
  const [isOpen, setOpen] = useState(false);
  const [hasDeclined, setDeclined] = useState(false);
  const offer = offers?.find(
    (one) => 'ancillary' in one && one.ancillary?.type === TRAVEL_INSURANCE,
  );
  const product = offer && 'ancillary' in offer ? offer.ancillary : undefined;
  const insurable = product ? getTravelersForGroupInsurance(cart, product) : [];
  const isOffered =
    !hasDeclined &&
    insurable.length > 0 &&
    !cart.isFareLockOfferSelected &&
    !cart.hasTravelerWithAncillaryItem(offer!);
  useImperativeHandle(ref, () => ({ payOrOffer: () => (isOffered ? setOpen(true) : pay()) }));

  const insure = async () => {
    const ids = insurable.flatMap(({ indexId }) => indexId ?? []);
    await step.save(cart.setTravelerAncillaryToMultipleTravelers(ids, [], product!));
    setOpen(false);
  };
  const goOn = () => {
    setDeclined(true);
    setOpen(false);
    pay();
  };
  return (
    <InsuranceOffer
      visible={isOpen}
      price={product?.currency}
      selectInsurance={() => void insure()}
      continueWithoutInsurance={goOn}
    />
  );
};
