import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, type TextTone } from '#/components/text';
import { colors, growWithType } from '#/config/theme';

interface Props {
  number: number;
  /** What it is, and how heavy it may be. */
  name: string;
  /** What it costs, or why it costs nothing. */
  cost: string;
  currencyCode?: string;
  look: 'owned' | 'chosen' | 'offered';
  hasTick: boolean;
  /** Left out where a press changes nothing. */
  onPress?: (number: number) => void;
}

const TONES: Record<Props['look'], TextTone> = {
  owned: 'good',
  chosen: 'light',
  offered: 'ink',
};

/** A checked bag: included, bought or on offer. Most stay as they are while another is chosen. */
export const BagCard = memo((props: Props) => {
  const { number, name, cost, currencyCode, look, hasTick, onPress } = props;
  const tone = TONES[look];
  const content = (
    <>
      <Text variant="caption" tone={look === 'owned' ? 'ink' : tone}>
        {name}
      </Text>
      <View style={styles.cost}>
        <Text variant={look === 'owned' ? 'strong' : 'figure'} tone={tone} style={styles.words}>
          {cost}
          {currencyCode && <Text variant="caption" tone={tone}>{` ${currencyCode}`}</Text>}
        </Text>
        {hasTick && (
          <Icon
            name="CHECK"
            size={14}
            lineHeight={20}
            color={look === 'owned' ? 'QV_GREEN' : 'WHITE'}
          />
        )}
      </View>
    </>
  );
  if (!onPress) return <View style={[styles.card, styles[look]]}>{content}</View>;
  return (
    <Touchable
      role={look === 'owned' ? 'button' : 'checkbox'}
      aria-checked={look === 'owned' ? undefined : look === 'chosen'}
      onPress={() => onPress(number)}
      style={[styles.card, styles[look]]}
    >
      {content}
    </Touchable>
  );
});

export const CARD_WIDTH = growWithType(148);

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    gap: 8,
    width: CARD_WIDTH,
    minHeight: 76,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  owned: { borderColor: colors.QV_LIGHT_GREEN, backgroundColor: colors.QV_LIGHT_GREEN },
  offered: { borderColor: colors.GREY_LIGHT, backgroundColor: colors.WHITE },
  chosen: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE },
  cost: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
});
