import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { hasPendingOrder } from '#/store/orders/orderSelectors';

import { openCabinUpgrade } from '../shared/openCabinUpgrade';
import { getAvailableUpgrades } from '../shared/availableUpgrades';
import type { SeatNotice } from './getFareNotice';
import type { TravelerSeats } from './useTravelerSeats';

interface Options extends Pick<StepTrip, 'cart' | 'pnr'> {
  step: StepControl;
  travelerSeats: TravelerSeats;
  segmentCode: string;
  dismissedNotices: readonly SeatNotice[];
  onDismissNotices: (notice: SeatNotice) => void;
}

export const usePremiumCabinOffer = (options: Options) => {
  const { step, cart, pnr, travelerSeats, segmentCode, dismissedNotices, onDismissNotices } =
    options;
  const dispatch = useDispatch<AppDispatch>();
  const [hasScrolled, setHasScrolled] = useState(false);
  const isBeingPaid = useSelector((state: RootState) => hasPendingOrder(state, pnr.pnrCode));
  const isForFlight = (offer: CabinUpgradeAncillaryUIModel) => offer.segmentCode === segmentCode;
  const isPurchasable = getAvailableUpgrades(cart, pnr).some(isForFlight);
  const { traveler } = travelerSeats;
  const hasPremiumCabin =
    traveler?.isBookedInPremiumCabin(segmentCode) ||
    traveler?.hasPendingCabinUpgrade(segmentCode) ||
    pnr.getAllExcludedSegmentCodesFromMYBUpgradeArray().includes(segmentCode);
  return {
    /**
     * True while the result of a payment for the trip is unknown. It may include the premium cabin,
     * so neither the cabin nor a better fare is on sale.
     */
    isBeingPaid,
    isPurchasable,
    /**
     * True if the traveler needs the upgrade for every premium seat, even one without a price. Does
     * not change when the upgrade is sold out.
     */
    isRequired:
      !hasPremiumCabin && cart.upsellOffers?.getAncillaries().find(isForFlight)?.quantity === 0,
    open: () => {
      const travelerIds = travelerSeats.travelers.map(({ id }) => id ?? '');
      dispatch(openCabinUpgrade(step.props, { travelerIds }));
    },
    hasBanner:
      isPurchasable && !isBeingPaid && hasScrolled && !dismissedNotices.includes('premium-cabin'),
    onScroll: () => setHasScrolled(true),
    closeBanner: () => onDismissNotices('premium-cabin'),
  };
};
