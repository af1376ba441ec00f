import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { colors } from '#/config/theme';

import { VisualChecked } from './VisualChecked';

interface Props extends PropsWithChildren {
  isChosen: boolean;
  /** The mark stands behind the words. */
  endsInMark?: boolean;
  /** Low, with a bullet, and no line between the rows. */
  isPlain?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** One choice among several, with its mark and whatever is said of it. */
export const RadioRow = ({
  isChosen,
  endsInMark,
  isPlain = false,
  isDisabled = false,
  onPress,
  children,
}: Props) => (
  <Touchable
    role="radio"
    aria-checked={isChosen}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.row, !isPlain && styles.tall, endsInMark && styles.turned]}
  >
    <VisualChecked
      radio={isPlain}
      checked={isChosen}
      disabled={isDisabled}
      color={isPlain ? 'blue' : 'green'}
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
