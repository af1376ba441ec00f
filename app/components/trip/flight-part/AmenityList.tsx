import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import { type ColorKey, isGlyphName } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { AmenityFeature } from '#/models/trips/amenityFeatureMap';

interface Props {
  title: string;
  cabinLogo?: ReactNode;
  amenities: readonly AmenityFeature[];
  color: ColorKey;
}

export const AmenityList = ({ title, cabinLogo, amenities, color }: Props) => (
  <View style={styles.list}>
    <View style={styles.title}>
      {cabinLogo}
      <Text variant="strong" style={styles.name}>
        {title}
      </Text>
    </View>
    {amenities.map(({ copyID, icon }) => (
      <View key={copyID} style={styles.amenity}>
        <Icon name={isGlyphName(icon) ? icon : 'CHECK'} color={color} size={16} lineHeight={20} />
        <Text style={styles.name}>{TranslateManager.find(`TRANSACT_${copyID}`) ?? copyID}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 8 },
  title: { flexDirection: 'row', gap: 8 },
  amenity: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
});
