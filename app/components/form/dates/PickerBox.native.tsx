import { useRef, useState } from 'react';
import { FlatList, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { colors, global, MAX_FONT_SCALE, metrics } from '#/config/theme';
import { type PickerBoxProps, PickerBoxValue, pickerStyles, formatChoice } from './PickerBoxValue';

const ROW_HEIGHT = 44;
const LIST_HEIGHT = 5 * ROW_HEIGHT;

type ListProps = Pick<PickerBoxProps, 'value' | 'choices' | 'onPick'>;

const ChoiceList = ({ value, choices, onPick }: ListProps) => (
  <FlatList
    data={choices}
    getItemLayout={(_data, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
    initialNumToRender={choices.length}
    initialScrollIndex={Math.max(0, choices.indexOf(value))}
    keyExtractor={(choice) => choice}
    renderItem={({ item }) => (
      <Touchable aria-selected={item === value} onPress={() => onPick(item)} style={styles.choice}>
        <Icon name="CHECK" color="QV_GREEN" size={10} style={item !== value && styles.hidden} />
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={pickerStyles.text}>
          {formatChoice(item)}
        </Text>
      </Touchable>
    )}
    showsVerticalScrollIndicator={false}
  />
);

export const PickerBox = ({ accessibilityLabel, placeholder, onPick, ...list }: PickerBoxProps) => {
  const box = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [position, setPosition] = useState<{ left: number; top: number }>();

  const open = () => {
    setIsOpen(true);
    box.current?.measureInWindow((x, y, _width, height) => {
      const below = y + height;
      const fitsBelow = below + LIST_HEIGHT < metrics.height;
      setPosition({ left: x, top: fitsBelow ? below : Math.max(0, y - LIST_HEIGHT) });
    });
  };
  const close = () => setIsOpen(false);

  return (
    <View ref={box} style={pickerStyles.box}>
      <Touchable
        accessibilityLabel={[accessibilityLabel, formatChoice(list.value)].join(' ')}
        aria-expanded={isOpen}
        onPress={open}
      >
        <PickerBoxValue placeholder={placeholder} value={list.value} />
      </Touchable>
      <Modal onRequestClose={close} transparent visible={isOpen}>
        <Pressable aria-hidden onPress={close} style={StyleSheet.absoluteFill} />
        <View style={[styles.list, position ?? styles.hidden]}>
          <ChoiceList
            {...list}
            onPick={(value) => {
              close();
              onPick(value);
            }}
          />
        </View>
      </Modal>
    </View>
  );
};

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  list: {
    ...global.deepShadow,
    position: 'absolute',
    width: 110,
    maxHeight: LIST_HEIGHT,
    borderRadius: 12,
    backgroundColor: colors.WHITE,
  },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: ROW_HEIGHT,
    paddingHorizontal: 12,
  },
});
