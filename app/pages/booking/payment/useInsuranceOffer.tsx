import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { RootState } from '#/reducers/rootReducer';
import { setEnableInsuranceAncillarySelect } from '#/store/bookingFlowActions';
import { getBookingAncillariesToShow } from '#/store/bookingSelectors';

import { InsuranceOffer } from './InsuranceOffer';

const TRAVEL_INSURANCE = 'SVI';

/** Offers the insurance to who pays without one. Taking it only changes the cart: its new total is paid by another press. */
export const useInsuranceOffer = (
  step: BookingStepControl,
  cart: BookingShoppingCartUIModel,
  pay: () => unknown,
) => {
  const offers = useSelector(getBookingAncillariesToShow);
  const dispatch = useDispatch();
  const [isOpen, setOpen] = useState(false);
  // Who has said no on the way here is not asked again.
  const isAnswered = useSelector(
    ({ booking }: RootState) => booking.enableInsuranceAncillarySelect,
  );
  const offer = offers?.find(
    (one) => 'ancillary' in one && one.ancillary?.type === TRAVEL_INSURANCE,
  );
  const product = offer && 'ancillary' in offer ? offer.ancillary : undefined;
  const insurable = cart.getNonInfantAndNonOlderAdultsTravelersCollection() ?? [];
  const isOffered =
    Boolean(product) &&
    !isAnswered &&
    insurable.length > 0 &&
    !cart.isFareLockOfferSelected &&
    !cart.hasTravelerWithAncillaryItem(offer!);

  const insure = async () => {
    const ids = insurable.flatMap(({ indexId }) => indexId ?? []);
    await step.save(cart.setTravelerAncillaryToMultipleTravelers(ids, [], product!));
    setOpen(false);
  };
  const goOn = () => {
    dispatch(setEnableInsuranceAncillarySelect(true));
    setOpen(false);
    pay();
  };
  return {
    payOrOffer: () => (isOffered ? setOpen(true) : pay()),
    offer: (
      <InsuranceOffer
        visible={isOpen}
        price={product?.currency}
        selectInsurance={() => void insure()}
        continueWithoutInsurance={goOn}
      />
    ),
  };
};
