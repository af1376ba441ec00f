import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { colors, colorsKeyMap } from '#/config/theme';
import {
  AltivaLightFareIcons,
  BrandedFareIcons,
  getFareLook,
} from '#/models/booking/brandedFareLooks';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';

import { generateTitles } from '../shared/fares';

interface FarePickerProps {
  leg: Leg;
  families: readonly FareType[];
  value: FareType;
  onPick: (family: FareType) => void;
}

/** One of the fares that a leg sells. */
export const FarePicker = ({ leg, families, value, onPick }: FarePickerProps) => {
  const t = useTexts();
  const icons = leg.hasAllAltivaLightSegments() ? AltivaLightFareIcons : BrandedFareIcons;
  return (
    <View role="radiogroup" aria-label={t('NATIVE_FARE_TITLE')} style={styles.fares}>
      {families.map((family) => {
        const { accent, ground } = getFareLook(family);
        const isPicked = family === value;
        const { title } = generateTitles({
          segments: leg.segments?.collection ?? [],
          fareType: family,
        });
        return (
          <Touchable
            key={family}
            role="radio"
            aria-checked={isPicked}
            onPress={() => onPick(family)}
            style={[styles.fare, isPicked && { borderColor: accent, backgroundColor: ground }]}
          >
            <Icon
              name={icons[family] ?? 'FARE_BASIC'}
              color={colorsKeyMap[accent]}
              size={18}
              lineHeight={22}
            />
            <Text variant={isPicked ? 'strong' : 'body'} color={accent} center>
              {title && t(title)}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  fares: { flexDirection: 'row', gap: 8 },
  fare: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 64,
    padding: 6,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.GREY_LIGHT_EXTRA,
    backgroundColor: colors.WHITE,
  },
});
