import { useRef, useState } from 'react';
import { FlatList, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import Touchable from '#/components/touchable';
import { colors, fonts, global, IconGlyphs, metrics } from '#/config/theme';

interface Props {
  /** What a screen reader says of the box. */
  accessibilityLabel: string;
  placeholder: string;
  value: string;
  choices: readonly string[];
  disabled: boolean;
  onPick: (value: string) => void;
}

const ROW_HEIGHT = 44;
const LIST_HEIGHT = 5 * ROW_HEIGHT;

/** People read 5, not 05. */
const show = (value: string): string => value.replace(/^0/, '');

const ChoiceList = ({ value, choices, onPick }: Pick<Props, 'value' | 'choices' | 'onPick'>) => (
  <FlatList
    data={choices}
    getItemLayout={(_data, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
    initialNumToRender={choices.length}
    initialScrollIndex={Math.max(0, choices.indexOf(value))}
    keyExtractor={(choice) => choice}
    renderItem={({ item }) => (
      <Touchable
        aria-selected={item === value}
        onPress={() => onPick(item)}
        role="option"
        style={styles.choice}
      >
        <Text aria-hidden style={[styles.check, item !== value && styles.hidden]}>
          {IconGlyphs.CHECK}
        </Text>
        <Text style={styles.text}>{show(item)}</Text>
      </Touchable>
    )}
    showsVerticalScrollIndicator={false}
  />
);

/** A small box whose list of values opens under it. */
export const PickerBox = ({
  accessibilityLabel,
  placeholder,
  disabled,
  onPick,
  ...list
}: Props) => {
  const box = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [place, setPlace] = useState<{ left: number; top: number }>();

  const open = () => {
    setOpen(true);
    box.current?.measureInWindow((x, y, _width, height) => {
      const below = y + height;
      const fits = below + LIST_HEIGHT < metrics.height;
      setPlace({ left: x, top: fits ? below : Math.max(0, y - LIST_HEIGHT) });
    });
  };
  const close = () => setOpen(false);

  return (
    <View ref={box} style={styles.box}>
      <Touchable
        accessibilityLabel={[accessibilityLabel, placeholder, show(list.value)].join(' ')}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={open}
        style={styles.face}
      >
        <Text style={[styles.text, !list.value && styles.placeholder]}>
          {show(list.value) || placeholder}
        </Text>
        {list.value !== '' && (
          <Text aria-hidden style={styles.check}>
            {IconGlyphs.CHECK}
          </Text>
        )}
        <Text aria-hidden style={styles.arrow}>
          {IconGlyphs.ARROW_DOWN}
        </Text>
      </Touchable>
      <Modal onRequestClose={close} transparent visible={isOpen}>
        <Pressable aria-hidden onPress={close} style={StyleSheet.absoluteFill} tabIndex={-1} />
        <View role="list" style={[styles.list, place ?? styles.hidden]}>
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
  box: { flexGrow: 1 },
  face: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: 16,
    fontVariant: ['tabular-nums'],
  },
  placeholder: { color: colors.INPUT_PLACEHOLDER_IOS },
  check: { color: colors.QV_GREEN, fontFamily: fonts.NORV_ICON, fontSize: 10 },
  hidden: { opacity: 0 },
  arrow: { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NORV_ICON, fontSize: 10 },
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
