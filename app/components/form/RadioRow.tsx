import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { colors } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface Props extends PropsWithChildren {
  isSelected: boolean;
  hasRadioAtEnd?: boolean;
  isCompact?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

export const RadioRow = ({
  isSelected,
  hasRadioAtEnd,
  isCompact = false,
  isDisabled = false,
  onPress,
  children,
}: Props) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.row, !isCompact && styles.tall, hasRadioAtEnd && styles.reversed]}
  >
    <VisualChecked
      radio={isCompact}
      checked={isSelected}
      disabled={isDisabled}
      color={isCompact ? 'blue' : 'green'}
      width={22}
      height={22}
    />
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  tall: {
    minHeight: 64,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  reversed: { flexDirection: 'row-reverse' },
});
