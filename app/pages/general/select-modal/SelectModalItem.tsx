import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageRound } from '#/components/form/ImageRound';
import type { PickerOption } from '#/components/form/openPicker';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { findImage } from '#/config/theme/images';

interface Props {
  item: PickerOption;
  isSelected: boolean;
  onPress?: (value: unknown) => void;
  isPassportItem?: boolean;
  showFlags?: boolean;
}

const SelectModalItemView = ({ item, isSelected, onPress, isPassportItem, showFlags }: Props) => {
  const flag = typeof item.value === 'string' && findImage(item.value) ? item.value : undefined;
  return (
    <Touchable
      aria-checked={isSelected}
      onPress={() => onPress?.(item.value)}
      role="radio"
      style={[styles.row, isSelected && styles.selected]}
    >
      {flag && (showFlags || isPassportItem) && (
        <ImageRound height={30} image={flag} style={styles.flag} width={30} />
      )}
      <Text variant="lead" style={styles.text}>
        {item.text}
      </Text>
      {isSelected && <Icon color="QV_LIGHT_BLUE" lineHeight={20} name="CHECK" size={16} />}
      {isPassportItem && (
        <View style={styles.number}>
          <Text variant="lead">{item.id}</Text>
        </View>
      )}
    </Touchable>
  );
};

export const SelectModalItem = memo(SelectModalItemView);

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaled(20),
    paddingVertical: scaled(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
    backgroundColor: colors.WHITE,
  },
  selected: { backgroundColor: colors.GREY_LIGHT_EXTRA },
  flag: { marginRight: 10 },
  text: { flex: 1 },
  number: { marginRight: '7%' },
});
