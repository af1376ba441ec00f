import { StyleSheet, View } from 'react-native';

import { softShadow } from '#/components/layout/card/softShadow';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

import type { ChatBotItem } from './menuItems';

interface Props {
  item: ChatBotItem;
  onPress: (item: ChatBotItem) => Promise<void>;
}

export const ChatBotRow = ({ item, onPress }: Props) => {
  const { icon, iconSize, text } = item;
  return (
    <Touchable onPress={() => onPress(item)} style={styles.block}>
      <Icon name={icon} size={iconSize} lineHeight={iconSize + 2} color="QV_LIGHT_BLUE" />
      <View style={styles.text}>
        {text.map((line, index) => (
          <Text
            key={line}
            variant={index === 1 ? 'strong' : 'caption'}
            tone={index === 1 ? 'default' : 'secondary'}
          >
            {line}
          </Text>
        ))}
      </View>
      <Icon name="ARROW_RIGHT_TOVIMO" size={20} lineHeight={22} color="QV_LIGHT_BLUE" />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginTop: 16,
    gap: 12,
    padding: 12,
    borderRadius: metrics.borderRadius,
    backgroundColor: colors.WHITE,
    ...softShadow,
  },
  text: { flex: 1 },
});
