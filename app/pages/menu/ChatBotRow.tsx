import { StyleSheet, Text, View } from 'react-native';

import { softShadow } from '#/components/card/softShadow';
import { Icon } from '#/components/icon';
import { Touchable } from '#/components/touchable';
import { colors, fonts, metrics } from '#/config/theme';

import type { ChatBotItem } from './menuItems';

interface Props {
  item: ChatBotItem;
  onPress: (item: ChatBotItem) => Promise<void>;
}

/** The chat assistant, within reach below every list. */
export const ChatBotRow = ({ item, onPress }: Props) => {
  const { icon, iconSize, text } = item;
  return (
    <Touchable onPress={() => onPress(item)} style={styles.block}>
      <View style={styles.side}>
        <Icon name={icon} size={iconSize} lineHeight={iconSize + 2} color="QV_LIGHT_BLUE" />
      </View>
      <View style={styles.words}>
        {text.map((line, index) => (
          <Text key={line} style={[styles.line, index === 1 && styles.mainLine]}>
            {line}
          </Text>
        ))}
      </View>
      <View style={styles.side}>
        <Icon name="ARROW_RIGHT_TOVIMO" size={20} lineHeight={22} color="QV_LIGHT_BLUE" />
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginTop: 16,
    paddingVertical: 12,
    paddingHorizontal: 8,
    borderRadius: metrics.borderRadius,
    backgroundColor: colors.WHITE,
    ...softShadow,
  },
  side: { width: '15%', alignItems: 'center' },
  words: { width: '70%', paddingHorizontal: 8 },
  line: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
  mainLine: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontSmall,
  },
});
