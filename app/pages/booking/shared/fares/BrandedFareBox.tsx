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
  /** Must be one of the leg's fare objects, as they are compared with `===`. */
  selectedLegFare?: LegFareEstimate | null;
  /**
   * Receives the pressed fare with its card, or null if the user presses the selected fare again.
   */
  selectFare: (fare: LegFareEstimate | null, card: View | null) => void | Promise<void>;
}

export const BrandedFareBox = ({ selectedLegFare, selectFare, ...offer }: BrandedFareBoxProps) => {
  const { leg, previouslySelectedFareType, seats } = offer;
  const isFlexible = isFlexFare(previouslySelectedFareType);
  const fares = useMemo(() => getFaresToShow(leg, { seats, isFlexible }), [leg, seats, isFlexible]);
  const isFareSelected = ({ family, fare }: FareToShow) =>
    fare !== undefined &&
    (fare === selectedLegFare || BrandedFareFlexibleTypesMap[family] === selectedLegFare?.fareType);
  const handlePress = useStableCallback((pressedFamily: FareType, card: View | null) => {
    const pressedFare = fares.find(({ family }) => family === pressedFamily);
    return selectFare(
      !pressedFare?.fare || isFareSelected(pressedFare) ? null : pressedFare.fare,
      card,
    );
  });
  const handleContinue = useStableCallback(offer.continueWithSelectedFare);
  return (
    <View style={styles.fares}>
      {fares.map((fareToShow) => (
        <BrandedFareCard
          key={fareToShow.family}
          {...offer}
          {...fareToShow}
          isSelected={isFareSelected(fareToShow)}
          continueWithSelectedFare={handleContinue}
          onPress={handlePress}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ fares: { gap: 8 } });
