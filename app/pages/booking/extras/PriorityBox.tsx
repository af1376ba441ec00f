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

export const PriorityBox = ({ offer, cart }: Props) => {
  const { save } = useBookingCart();
  const [isOpen, setIsOpen] = useState(false);
  const segments = BenefitsPriorityBooking(cart, offer);
  // All travelers already have it, or other airlines operate the flights.
  if (!segments.some(({ isEnableCarrier }) => isEnableCarrier)) return null;
  return (
    <>
      <BookingAncillaryBox {...{ offer, cart }} onOpen={() => setIsOpen(true)} />
      <PriorityBoardingModal
        isVisible={isOpen}
        segments={segments}
        onClose={() => setIsOpen(false)}
        onContinue={async (segments) =>
          (await save(withPriorityBoarding(cart, offer, segments))) !== undefined
        }
      />
    </>
  );
};
