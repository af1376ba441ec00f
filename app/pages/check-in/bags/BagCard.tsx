import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, scaleWithFont } from '#/config/theme';

interface Props {
  number: number;
  name: string;
  cost: string;
  currencyCode?: string;
  look: 'owned' | 'selected' | 'offered';
  showsCheckmark: boolean;
  onPress?: (number: number) => void;
}

export const BagCard = memo((props: Props) => {
  const { number, name, cost, currencyCode, look, showsCheckmark, onPress } = props;
  const isOn = look !== 'offered';
  const tone = isOn ? 'inverse' : 'default';
  const content = (
    <>
      <Text variant="caption" tone={tone}>
        {name}
      </Text>
      <View style={styles.cost}>
        <Text variant="figure" tone={tone} style={styles.text}>
          {cost}
          {currencyCode && <Text variant="caption" tone={tone}>{` ${currencyCode}`}</Text>}
        </Text>
        {showsCheckmark && <Icon name="CHECK_FAT" size={12} lineHeight={20} color="WHITE" />}
      </View>
    </>
  );
  const style = [styles.card, isOn && styles.on];
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable
      role={look === 'owned' ? 'button' : 'checkbox'}
      aria-checked={look === 'owned' ? undefined : look === 'selected'}
      onPress={() => onPress(number)}
      style={style}
    >
      {content}
    </Touchable>
  );
});

export const CARD_WIDTH = scaleWithFont(140);

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    gap: 8,
    width: CARD_WIDTH,
    minHeight: 76,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  on: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE },
  cost: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
