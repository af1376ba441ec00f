import { useState } from 'react';

import { PriorityBoardingModal } from '#/components/extras/priority-boarding';
import { useBookingCart } from '#/components/step';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { BenefitsPriorityBooking, withPriorityBoarding } from '../shared/prioritySegments';
import { BookingAncillaryBox } from './BookingAncillaryBox';

interface Props {
  offer: AncillaryOfferUIModel;
  cart: BookingShoppingCartUIModel;
}

/** Lets everybody of the booking board first on the flights that they choose. */
export const PriorityBox = ({ offer, cart }: Props) => {
  const { save } = useBookingCart();
  const [isOpen, setOpen] = useState(false);
  const segments = BenefitsPriorityBooking(cart, offer);
  // Everybody has it already, or another airline flies.
  if (!segments.some(({ isEnableCarrier }) => isEnableCarrier)) return null;
  return (
    <>
      <BookingAncillaryBox {...{ offer, cart }} onOpen={() => setOpen(true)} />
      <PriorityBoardingModal
        isVisible={isOpen}
        segments={segments}
        onClose={() => setOpen(false)}
        onContinue={async (segments) =>
          (await save(withPriorityBoarding(cart, offer, segments))) !== undefined
        }
      />
    </>
  );
};
