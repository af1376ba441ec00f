import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import type { Bag } from './bagSelection';
import type { BagBenefit } from './benefits';

export const trackBagSelection = (
  dispatch: AppDispatch,
  bags: readonly Bag[],
  upTo: number,
): void => {
  for (const { offer, number, isCorporate } of bags) {
    if (!offer || number > upTo) continue;
    dispatch(
      TrackingActions.trackEventBaggageSelected({
        clicked: number === upTo,
        ecommerce: {
          click: {
            actionField: { list: 'Results' },
            products: [
              {
                brand: 'Norvane',
                category: 'Baggage',
                id: offer.type ?? '',
                name: offer._ravlinJSON.commercialName ?? '',
                price: isCorporate ? 0 : (offer.currency.total ?? 0),
                currencyCode: offer.currency.currencyCode ?? '',
                variant: offer.type ?? '',
                list: 'Results',
                position: number,
              },
            ],
          },
        },
      }),
    );
  }
};

export const trackBenefit = (
  dispatch: AppDispatch,
  { isTierBenefit, code, name }: BagBenefit,
  channel?: string,
): void => {
  const { trackEventTierBenefitBagLQ, trackEventTierBenefitBagCard } = TrackingActions;
  if (isTierBenefit) dispatch(trackEventTierBenefitBagLQ({ tierLvl: code, channel }));
  else dispatch(trackEventTierBenefitBagCard({ tierCard: name, channel }));
};

export const trackIdenticalBags = (dispatch: AppDispatch, cart: CartPNR, legCode: string): void => {
  const [first = 0, ...others] = cart
    .getNonInfantTravelers()
    .map((traveler) => traveler.getBaggageAncillariesForLeg(legCode).length);
  const isSame = first > 0 && others.length > 0 && others.every((count) => count === first);
  if (isSame && cart.checkIfBaggageAncillaryIsUniform(1)) {
    dispatch(TrackingActions.trackEventCheckedSameBaggageSelections());
  }
};
