import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';
import { BrandedFareFlexibleTypesMap, isFlexFare } from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { BrandedFareCard } from './BrandedFareCard';
import type { FareOffer } from './fareOffer';
import { type FareToShow, getFaresToShow } from './faresToShow';

interface BrandedFareBoxProps extends FareOffer {
  /** One of the leg's own fares. */
  selectedLegFare?: LegFareEstimate | null;
  /** Another fare, with its card, or none once the picked one is pressed again. */
  selectFare: (fare: LegFareEstimate | null, card: View | null) => void | Promise<void>;
}

/** The fares of one flight. The picked one opens, tells what it offers, and can be taken. */
export const BrandedFareBox = ({ selectedLegFare, selectFare, ...offer }: BrandedFareBoxProps) => {
  const { leg, previouslySelectedFareType, seats } = offer;
  const isFlexible = isFlexFare(previouslySelectedFareType);
  const fares = useMemo(() => getFaresToShow(leg, { seats, isFlexible }), [leg, seats, isFlexible]);
  /** The flexible form of a fare is taken on the card of its family. */
  const isPicked = ({ family, fare }: FareToShow) =>
    fare !== undefined &&
    (fare === selectedLegFare || BrandedFareFlexibleTypesMap[family] === selectedLegFare?.fareType);
  // Only the cards that open and close are rendered again.
  const press = useStableCallback((pressed: FareType, card: View | null) => {
    const shown = fares.find(({ family }) => family === pressed);
    return selectFare(!shown?.fare || isPicked(shown) ? null : shown.fare, card);
  });
  const take = useStableCallback(offer.continueWithSelectedFare);
  return (
    <View style={styles.fares}>
      {fares.map((shown) => (
        <BrandedFareCard
          key={shown.family}
          {...offer}
          {...shown}
          isSelected={isPicked(shown)}
          continueWithSelectedFare={take}
          onPress={press}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ fares: { gap: 8 } });
