import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { roomForWords } from '#/components/layout/roomForWords';
import { NameAndDetail, Text, type TextTone } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  title: string;
  detail?: string;
  /** What it costs, or why it costs nothing. */
  cost: string;
  isChosen: boolean;
  /** It belongs to the traveller already: there is nothing to choose. */
  isOwned?: boolean;
  onPress?: () => void;
}

const BagRowView = (props: Props) => {
  const { title, detail, cost, isChosen, isOwned = false, onPress } = props;
  const isOn = isOwned || isChosen;
  const tone: TextTone = isOwned ? 'good' : 'ink';
  const content = (
    <>
      <View style={[styles.mark, isOn && styles.marked, isOwned && styles.owned]}>
        {isOn && <Icon name="CHECK" size={11} lineHeight={12} color="WHITE" />}
      </View>
      <NameAndDetail name={title} detail={detail} style={styles.words} />
      <Text variant={isOwned ? 'strong' : 'figure'} tone={tone} style={styles.cost}>
        {cost}
      </Text>
    </>
  );
  if (isOwned) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.row, styles.choice, isChosen && styles.chosen]}
    >
      {content}
    </Touchable>
  );
};

/** One piece of baggage, to take or to leave. Most stay as they are while another is chosen. */
export const BagRow = memo(BagRowView);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  choice: {
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT,
    borderRadius: 12,
  },
  chosen: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 1,
    borderColor: colors.GREY,
    borderRadius: 11,
  },
  marked: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE },
  owned: { borderColor: colors.QV_GREEN, backgroundColor: colors.QV_GREEN },
  words: roomForWords,
  cost: { marginLeft: 'auto' },
});
