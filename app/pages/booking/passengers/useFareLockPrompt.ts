import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { useScreenEvents } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';

/**
 * Offers a fare lock once if the user comes back after continuing, as they may want to pay later.
 */
export const useFareLockPrompt = (isFull: boolean) => {
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const [isOpen, setIsOpen] = useState(false);
  const hasContinued = useRef(false);
  useScreenEvents({
    componentDidAppear: () => {
      if (!hasContinued.current || !isFull) return;
      if (cart?.fareLockOffer && !cart.isFareLockOfferSelected) setIsOpen(true);
    },
  });
  return {
    isOpen,
    close: () => {
      hasContinued.current = false;
      setIsOpen(false);
    },
    markAsContinued: () => {
      hasContinued.current = true;
    },
  };
};
