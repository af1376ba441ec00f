import { useSelector } from 'react-redux';

import type { Insured } from '#/models/rules/covers';
import type { StepTrip } from '#/components/step';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { getStorefront } from '#/store/sessionSelectors';

import { findCover, listInsured } from './covers';

/** The passengers with the covers that the Mexican market offers them; nobody elsewhere. */
export const useInsured = (
  { cart, pnr }: StepTrip,
  offers: AncillaryOfferCollectionUIModel,
): { insured: Insured[]; isDomestic: boolean } => {
  // The others belong to the basic one.
  const isSold = useSelector(getStorefront) === 'mx' && findCover(offers, 'QVS') !== undefined;
  const listed = isSold ? listInsured(cart, offers, pnr) : [];
  return {
    insured: listed.some(({ covers }) => covers.length > 0) ? listed : [],
    isDomestic: pnr.getAllLegs()[0]?.isInternationalFlight() === false,
  };
};
