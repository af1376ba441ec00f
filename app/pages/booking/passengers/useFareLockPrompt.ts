import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { useScreenEvents } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';

/** Who had gone on already and comes back may want to pay later: they are offered, once, to hold the fare. */
export const useFareLockPrompt = (isFull: boolean) => {
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const [isOpen, setOpen] = useState(false);
  const hasGoneOn = useRef(false);
  useScreenEvents({
    componentDidAppear: () => {
      if (!hasGoneOn.current || !isFull) return;
      if (cart?.fareLockOffer && !cart.isFareLockOfferSelected) setOpen(true);
    },
  });
  return {
    isOpen,
    close: () => {
      hasGoneOn.current = false;
      setOpen(false);
    },
    /** The travellers go on. */
    prepare: () => {
      hasGoneOn.current = true;
    },
  };
};
