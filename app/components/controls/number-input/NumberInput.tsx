/*
 * Shows a number between a minus and a plus button. A press stores the new number in pendingValue,
 * which is displayed at once, and schedules the report; further presses build on the pending
 * number. When the delay ends, the pending number is cleared and onChange gets the last one. From
 * then on the display follows `value` again, so the caller has to store the change for it to last.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useDebouncedCallback } from '#/components/form/text/useDebouncedCallback';
import { Text, useTranslations } from '#/components/text';
import { colors, type GlyphName } from '#/config/theme';

import Icon from '../icon/Icon';
import Touchable from '../touchable/Touchable';

export interface NumberInputProps {
  label: string;
  value: number;
  /** Called with the new number when the user pauses or presses something else. */
  onChange: (value: number) => void;
  minValue?: number;
  maxValue?: number;
  disabled?: boolean;
  /** Added to the displayed number, but not part of `value`. */
  freeBaggageChecked?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Quick presses within this delay are joined: from 3, three presses of minus report a single 0.
 */
const CHANGE_DELAY_MS = 150;

interface RoundButtonProps {
  icon: GlyphName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The visible circle is 26 points wide, but the button around it takes touches on 48 by 48. The
 * short delayTime lets quick repeated presses count one by one; with Touchable's default, taps 200
 * ms apart count once.
 */
const RoundButton = ({ icon, label, disabled, onPress }: RoundButtonProps) => (
  <Touchable
    aria-label={label}
    background={Touchable.Ripple(null, true)}
    delayTime={20}
    disabled={disabled}
    onPress={onPress}
    style={styles.button}
  >
    <View style={[styles.circle, disabled && styles.disabled]}>
      <Icon
        color={disabled ? 'GREY_MEDIUM' : 'QV_BRAND_BLUE'}
        lineHeight={14}
        name={icon}
        size={14}
      />
    </View>
  </Touchable>
);

/** The number returns to `value` if the caller does not accept the change. */
const NumberInput = ({
  label,
  value,
  onChange,
  minValue = -Infinity,
  maxValue = Number.MAX_SAFE_INTEGER,
  disabled = false,
  freeBaggageChecked = 0,
  style,
}: NumberInputProps) => {
  const t = useTranslations();
  // Undefined while no press waits to be reported; otherwise it takes the place of `value`.
  const [pendingValue, setPendingValue] = useState<number>();
  // `??` keeps a pending 0, while `||` turns a NaN value into 0.
  const count = pendingValue ?? (value || 0);
  // The upper limit is applied first, so minValue wins if the limits cross: with a minimum of 5
  // and a maximum of 3, the number 4 gives 5.
  const clamp = (number: number) => Math.max(minValue, Math.min(maxValue, number));
  const { schedule } = useDebouncedCallback((last: number) => {
    // Clearing makes the display follow `value` again: a caller that keeps 12 after hearing 13
    // gets 12 back.
    setPendingValue(undefined);
    onChange(clamp(last));
  }, CHANGE_DELAY_MS);
  // Starts from count, which includes presses that are not reported yet: from 3, two presses give
  // 2 and then 1.
  const add = (step: number) => {
    setPendingValue(clamp(count + step));
    schedule(clamp(count + step));
  };

  // The limits are compared with count, without the free bags, so the displayed number can be
  // higher than maxValue.
  return (
    <View aria-label={label} role="group" style={[styles.row, style]}>
      <RoundButton
        disabled={disabled || count <= minValue}
        icon="MINUS"
        label={`${t('NATIVE_A11Y_REMOVE')}: ${label}`}
        onPress={() => add(-1)}
      />
      <Text aria-live="polite" center style={styles.number} variant="time">
        {count + freeBaggageChecked}
      </Text>
      <RoundButton
        disabled={disabled || count >= maxValue}
        icon="PLUS"
        label={`${t('NATIVE_A11Y_ADD')}: ${label}`}
        onPress={() => add(1)}
      />
    </View>
  );
};

export default NumberInput;

const styles = StyleSheet.create({
  // Aligns the last circle with the end of the row: the button around it is 11 points wider on each
  // side.
  row: { flexDirection: 'row', alignItems: 'center', marginRight: -11 },
  button: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 26,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: colors.QV_BRAND_BLUE,
  },
  disabled: { borderColor: colors.GREY_LIGHT },
  number: { minWidth: 32 },
});
