import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { colors } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface Props extends PropsWithChildren {
  isSelected: boolean;
  /** The mark stands behind the words. */
  hasRadioAtEnd?: boolean;
  /** Low, with a bullet, and no line between the rows. */
  isCompact?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** One choice among several, with its mark and whatever is said of it. */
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
    style={[styles.row, !isCompact && styles.tall, hasRadioAtEnd && styles.turned]}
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
  turned: { flexDirection: 'row-reverse' },
});
