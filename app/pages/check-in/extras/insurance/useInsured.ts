import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { Insured } from '#/components/extras/insurance/covers';
import type { StepTrip } from '#/components/step';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getStorefront } from '#/store/sessionSelectors';

import { dropCoversOfMissingBags, listInsured } from './covers';

/**
 * The passengers with the covers that the Mexican market offers them; nobody elsewhere. A cover for bags
 * that a passenger has given up leaves the cart as soon as the offers are there.
 */
export const useInsured = (
  { cart, pnr }: StepTrip,
  offers: AncillaryOfferCollectionUIModel,
  save: (cart: CartPNR) => unknown,
): { insured: Insured[]; isDomestic: boolean } => {
  const isSold = useSelector(getStorefront) === 'mx';
  const listed = isSold ? listInsured(cart, offers, pnr) : [];
  const insured = listed.some(({ covers }) => covers.length > 0) ? listed : [];
  const tidyUp = useEffectEvent(() => {
    const tidied = dropCoversOfMissingBags(cart, offers, insured);
    if (tidied !== cart) save(tidied);
  });
  const hasOffers = insured.length > 0;
  useEffect(() => {
    if (hasOffers) tidyUp();
  }, [hasOffers]);
  return { insured, isDomestic: pnr.getAllLegs()[0]?.isInternationalFlight() === false };
};
