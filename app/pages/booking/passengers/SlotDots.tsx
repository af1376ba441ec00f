import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { TravelerSlot } from '#/models/booking/travelerSlots';

interface Props {
  slots: readonly TravelerSlot[];
  active: number;
  onPress: (index: number) => void;
}

/** One dot for each traveler. They lead to the other cards if the user cannot swipe. */
export const SlotDots = ({ slots, active, onPress }: Props) => {
  const t = useTranslations();
  if (slots.length < 2) return null;
  return (
    <View style={styles.dots}>
      {slots.map(({ type }, index) => (
        <Touchable
          key={index}
          aria-current={index === active}
          accessibilityLabel={t('NATIVE_BOOKING_PAX_INFO_FORM_PLACE', {
            place: index + 1,
            total: slots.length,
            type: t(`NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_TYPE_${type}`),
          })}
          onPress={() => onPress(index)}
          style={styles.touchable}
        >
          <View style={[styles.dot, index === active && styles.active]} />
        </Touchable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center' },
  touchable: { alignItems: 'center', justifyContent: 'center', minWidth: 28, height: 44 },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: colors.QV_LIGHT_BLUE,
  },
  active: { backgroundColor: colors.QV_LIGHT_BLUE },
});
