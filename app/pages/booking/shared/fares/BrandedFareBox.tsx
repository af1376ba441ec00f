import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStableCallback } from '#/components/form/useStableCallback';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { BrandedFareCard } from './BrandedFareCard';
import type { FareOffer } from './fareOffer';
import { getFaresToShow } from './faresToShow';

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
  // Only the cards that open and close are drawn anew.
  const press = useStableCallback((pressed: FareType, card: View | null) => {
    const fare = fares.find(({ family }) => family === pressed)?.fare;
    return selectFare(!fare || fare === selectedLegFare ? null : fare, card);
  });
  const take = useStableCallback(offer.continueWithSelectedFare);
  return (
    <View style={styles.fares}>
      {fares.map(({ family, fare }) => (
        <BrandedFareCard
          key={family}
          {...offer}
          {...{ family, fare }}
          isSelected={fare !== undefined && fare === selectedLegFare}
          continueWithSelectedFare={take}
          onPress={press}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ fares: { gap: 8 } });
