import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Text } from '#/components/text';
import { type ColorKey, isGlyphName } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { AmenityFeature } from '#/models/trips/amenityFeatureMap';

interface Props {
  title: string;
  amenities: readonly AmenityFeature[];
  color: ColorKey;
}

/** What a cabin offers on board. */
export const AmenityList = ({ title, amenities, color }: Props) => (
  <View style={styles.list}>
    <Text variant="strong">{title}</Text>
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
  amenity: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
});
