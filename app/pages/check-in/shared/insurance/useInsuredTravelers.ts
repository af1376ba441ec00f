import { useSelector } from 'react-redux';

import type { InsuredTraveler } from '#/models/rules/covers';
import type { StepTrip } from '#/components/step';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { getStorefront } from '#/store/sessionSelectors';

import { findCoverOffer, getInsuredTravelers } from './covers';

/** The passengers with the covers that the Mexican market offers them; nobody elsewhere. */
export const useInsuredTravelers = (
  { cart, pnr }: StepTrip,
  offers: AncillaryOfferCollectionUIModel,
): { insured: InsuredTraveler[]; isDomestic: boolean } => {
  // The others belong to the basic one.
  const isSold = useSelector(getStorefront) === 'mx' && findCoverOffer(offers, 'QVS') !== undefined;
  const listed = isSold ? getInsuredTravelers(cart, offers, pnr) : [];
  return {
    insured: listed.some(({ covers }) => covers.length > 0) ? listed : [],
    isDomestic: pnr.getAllLegs()[0]?.isInternationalFlight() === false,
  };
};
