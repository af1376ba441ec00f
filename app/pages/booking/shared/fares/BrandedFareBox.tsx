import { type RefObject, useMemo } from 'react';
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
  /** Another fare, or none once the picked one is pressed again. */
  selectFare: (fare: LegFareEstimate | null) => void;
  /** Gets the card of the picked fare. */
  openRef?: RefObject<View | null>;
}

/** The fares of one flight. The picked one opens, tells what it offers, and can be taken. */
export const BrandedFareBox = ({
  selectedLegFare,
  selectFare,
  openRef,
  ...offer
}: BrandedFareBoxProps) => {
  const { leg, previouslySelectedFareType, seats } = offer;
  const isFlexible = isFlexFare(previouslySelectedFareType);
  const fares = useMemo(() => getFaresToShow(leg, { seats, isFlexible }), [leg, seats, isFlexible]);
  // Only the cards that open and close are drawn anew.
  const press = useStableCallback((pressed: FareType) => {
    const fare = fares.find(({ family }) => family === pressed)?.fare;
    selectFare(!fare || fare === selectedLegFare ? null : fare);
  });
  const take = useStableCallback(offer.continueWithSelectedFare);
  return (
    <View style={styles.fares}>
      {fares.map(({ family, fare }) => {
        const isSelected = fare !== undefined && fare === selectedLegFare;
        return (
          <View key={family} ref={isSelected ? openRef : undefined}>
            <BrandedFareCard
              {...offer}
              {...{ family, fare, isSelected }}
              continueWithSelectedFare={take}
              onPress={press}
            />
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({ fares: { gap: 8 } });
