import { Image, StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { faresAndIcons, getFareLook } from '#/models/booking/brandedFareLooks';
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
  const hasRoom = useHasRoom();
  const isLight = leg.hasAllAltivaLightSegments();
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
            style={[
              styles.fare,
              !hasRoom && styles.wide,
              isPicked && { borderColor: accent, backgroundColor: ground },
            ]}
          >
            <Image
              source={
                isLight && family === 'FIRST_FL'
                  ? images.ALTIVA_LIGHT_FARE_ICON
                  : faresAndIcons[family]
              }
              resizeMode="contain"
              style={styles.picture}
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
  fares: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: { width: 22, height: 22 },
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
  // In letters of double size no word of four fits side by side.
  wide: { flexBasis: '40%' },
});
