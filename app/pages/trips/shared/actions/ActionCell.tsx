import { memo } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { Text } from '#/components/text';
import { colors, type GlyphName, metrics } from '#/config/theme';

import type { LegActionName } from './getLegActions';

/** 'more' is the last cell of a short list, and opens the full one. */
export type CellName = LegActionName | 'more';

interface Props {
  name: CellName;
  icon: GlyphName;
  iconSize: number;
  title: string;
  onPress: (name: CellName) => Promise<unknown>;
  isDisabled?: boolean;
  isDone?: boolean;
  /** The action needs a connection. The cell can still be pressed, and says so. */
  isOffline?: boolean;
  isRowEnd?: boolean;
  hasRowBelow?: boolean;
}

const ActionCellView = (props: Props) => {
  const { name, icon, iconSize, title, onPress, isDisabled, isDone, isOffline } = props;
  const [isBusy, start] = useAsyncCallback(() => onPress(name));
  const isFaded = !isDone && (isDisabled || isOffline);
  const color = isFaded ? 'GREY_LIGHT' : isDone ? 'QV_GREEN' : 'QV_DARK_BLUE';
  return (
    <Touchable
      accessibilityLabel={title}
      aria-busy={isBusy}
      disabled={isDisabled}
      onPress={name === 'more' ? () => onPress(name) : start}
      style={[styles.cell, !props.isRowEnd && styles.right, props.hasRowBelow && styles.bottom]}
    >
      {isBusy ? (
        <ActivityIndicator color={colors.QV_DARK_BLUE} size="large" />
      ) : (
        <>
          <Icon name={icon} color={color} size={iconSize} lineHeight={30} />
          <Text
            variant="caption"
            tone={isFaded ? 'secondary' : isDone ? 'success' : 'default'}
            center
            // Three cells share a row, with words as long as "Administrar".
            maxFontSizeMultiplier={1.5}
          >
            {title}
          </Text>
        </>
      )}
    </Touchable>
  );
};

export const ActionCell = memo(ActionCellView);

const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '33.3%',
    minHeight: metrics.scale(90),
    gap: 4,
    padding: 4,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  right: { borderRightWidth: StyleSheet.hairlineWidth },
  bottom: { borderBottomWidth: StyleSheet.hairlineWidth },
});
