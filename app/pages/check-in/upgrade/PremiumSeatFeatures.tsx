import { StyleSheet, View } from 'react-native';

import { Benefit } from '#/components/seat-map/Benefit';
import { useSectionTexts } from '#/components/seat-map/sectionTexts';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

export const PremiumSeatFeatures = ({ cabin }: { cabin: PremiumCabin }) => {
  const { features } = useSectionTexts('FIRST_CLASS', cabin);
  return (
    <View style={styles.benefits}>
      {features.map((feature) => (
        <Benefit key={feature.text} {...feature} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ benefits: { gap: 8 } });
