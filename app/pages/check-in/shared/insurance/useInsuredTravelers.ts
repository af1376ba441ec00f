import { useSelector } from 'react-redux';

import type { InsuredTraveler } from '#/models/rules/covers';
import type { StepTrip } from '#/components/step';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { getStorefront } from '#/store/sessionSelectors';

import { findCoverOffer, getInsuredTravelers } from './covers';

/** Returns the travelers with the covers that they can buy. Only the Mexican market sells them. */
export const useInsuredTravelers = (
  { cart, pnr }: StepTrip,
  offers: AncillaryOfferCollectionUIModel,
): { insured: InsuredTraveler[]; isDomestic: boolean } => {
  // The other covers are sold only together with the basic one.
  const isSold = useSelector(getStorefront) === 'mx' && findCoverOffer(offers, 'QVS') !== undefined;
  const insurableTravelers = isSold ? getInsuredTravelers(cart, offers, pnr) : [];
  return {
    insured: insurableTravelers.some(({ covers }) => covers.length > 0) ? insurableTravelers : [],
    isDomestic: pnr.getAllLegs()[0]?.isInternationalFlight() === false,
  };
};
