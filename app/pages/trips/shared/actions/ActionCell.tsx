import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { useWork } from '#/components/controls/touchable/useWork';
import { Text } from '#/components/text';
import { type ColorKey, colors, type GlyphName } from '#/config/theme';

import type { LegActionName } from './getLegActions';

/** The last cell of a short list leads to the whole one. */
export type CellName = LegActionName | 'more';

interface Props {
  name: CellName;
  icon: GlyphName;
  title: string;
  onPress: (name: CellName) => Promise<unknown>;
  isDisabled?: boolean;
  /** It is done, or it is the one next step. */
  mood?: 'done' | 'next';
  /** It waits for a connection. A press says so. */
  isOffline?: boolean;
}

const looks = {
  usual: { ground: 'QV_LIGHT_BLUE_ULTRA', icon: 'QV_LIGHT_BLUE' },
  next: { ground: 'QV_RED', icon: 'WHITE' },
  done: { ground: 'QV_LIGHT_GREEN', icon: 'QV_GREEN' },
} satisfies Record<string, { ground: ColorKey; icon: ColorKey }>;

const ActionCellView = ({ name, icon, title, onPress, isDisabled, mood, isOffline }: Props) => {
  const [isBusy, start] = useWork(() => onPress(name));
  const look = looks[mood ?? 'usual'];
  const isFaded = mood !== 'done' && (isDisabled || isOffline);
  return (
    <Touchable
      accessibilityLabel={title}
      aria-busy={isBusy}
      disabled={isDisabled}
      // What only opens is there at once.
      onPress={name === 'more' ? () => onPress(name) : start}
      style={styles.cell}
    >
      <View
        style={[
          styles.circle,
          { backgroundColor: colors[isFaded ? 'GREY_BACKGROUND' : look.ground] },
        ]}
      >
        {isBusy ? (
          <ActivityIndicator color={colors[look.icon]} />
        ) : (
          <Icon name={icon} color={isFaded ? 'GREY_LIGHT' : look.icon} size={22} lineHeight={24} />
        )}
      </View>
      <Text
        variant="caption"
        tone={isFaded ? 'quiet' : 'ink'}
        center
        // Three stand side by side, with words as long as "Administrar".
        maxFontSizeMultiplier={1.5}
      >
        {title}
      </Text>
    </Touchable>
  );
};

/** One thing to do, with its icon in a circle. It tells itself while it starts: a press draws nothing else anew. */
export const ActionCell = memo(ActionCellView);

const styles = StyleSheet.create({
  cell: { flexBasis: '30%', flexGrow: 1, alignItems: 'center', gap: 6 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
  },
});
