import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { hasOpenOrder } from '#/store/orders/orderSelectors';

import { openBetterCabin } from '../shared/openBetterCabin';
import { getOpenOffers } from '../shared/openOffers';
import type { SeatNotice } from './getFareNotice';
import type { Party } from './useParty';

interface Options extends Pick<StepTrip, 'cart' | 'pnr'> {
  step: StepControl;
  party: Party;
  segmentCode: string;
  told: readonly SeatNotice[];
  onTold: (notice: SeatNotice) => void;
}

/** The cabin in front, where it is on sale as an upgrade for everybody who is seated here. */
export const useFrontOffer = (options: Options) => {
  const { step, cart, pnr, party, segmentCode, told, onTold } = options;
  const dispatch = useDispatch<AppDispatch>();
  const [hasScrolled, setScrolled] = useState(false);
  const isBeingPaid = useSelector((state: RootState) => hasOpenOrder(state, pnr.pnrCode));
  const isOnSale = getOpenOffers(cart, pnr).some((offer) => offer.segmentCode === segmentCode);
  return {
    /** They may have paid for it already: nobody is sold it, or a fare that brings it, before that is known. */
    isBeingPaid,
    isOnSale,
    open: () => {
      const travelerIds = party.travelers.map(({ id }) => id ?? '');
      dispatch(openBetterCabin(step.props, { travelerIds }));
    },
    /** A banner tells of it once somebody has looked around, until it is closed. */
    hasBanner: isOnSale && !isBeingPaid && hasScrolled && !told.includes('front'),
    onScroll: () => setScrolled(true),
    closeBanner: () => onTold('front'),
  };
};
