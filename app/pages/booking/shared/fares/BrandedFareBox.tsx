import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { isFlexFare } from '#/models/booking/brandedFares';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { BrandedFareCard } from './BrandedFareCard';
import type { FareOffer } from './fareOffer';
import { getFaresToShow } from './faresToShow';

interface BrandedFareBoxProps extends FareOffer {
  /** One of the leg's own fares. */
  selectedLegFare?: LegFareEstimate | null;
  /** Another fare, or none once the picked one is pressed again; and how far down in the box it stands. */
  selectFare: (fare: LegFareEstimate | null, offset?: number) => void;
}

/** The fares of one flight. The picked one opens, tells what it offers, and can be taken. */
export const BrandedFareBox = ({ selectedLegFare, selectFare, ...offer }: BrandedFareBoxProps) => {
  const { leg, previouslySelectedFareType, seats } = offer;
  const isFlexible = isFlexFare(previouslySelectedFareType);
  const fares = useMemo(() => getFaresToShow(leg, { seats, isFlexible }), [leg, seats, isFlexible]);
  const offsets = useRef<number[]>([]);
  const selected = fares.findIndex(({ fare }) => fare && fare === selectedLegFare);
  return (
    <View style={styles.fares}>
      {fares.map(({ family, fare }, index) => (
        <View
          key={family}
          // What stands below an open card keeps the place that it has once that one is closed.
          onLayout={({ nativeEvent }) => {
            if (selected < 0 || index <= selected) offsets.current[index] = nativeEvent.layout.y;
          }}
        >
          <BrandedFareCard
            {...offer}
            family={family}
            fare={fare}
            isSelected={index === selected}
            onPress={() =>
              index === selected || !fare
                ? selectFare(null)
                : selectFare(fare, offsets.current[index])
            }
          />
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ fares: { gap: 8 } });
