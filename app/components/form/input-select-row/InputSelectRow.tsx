/*
 * Renders a pressable row that acts as a radio button, with a check indicator, a text and a round
 * flag. It keeps no state: the parent sets `selected` and learns of a press through `onPress`. If
 * no picture is found for `image`, the key itself appears in a colored circle of the same size.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors, findImage } from '#/config/theme';

import { RoundPicture } from '#/components/form/RoundPicture';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Touchable } from '#/components/controls/touchable';

interface Props<Data> {
  text: string;
  /** Key of the flag at the end of the row. */
  image: string;
  selected?: boolean;
  /**
   * Handed back as it is on a press, so that one handler can serve many rows.
   */
  data: Data;
  onPress: (data: Data) => void;
}

/**
 * Shared by the flag and the circle that replaces it, so the texts of all rows end at the same
 * place.
 */
const FLAG_SIZE = 35;

/** One choice among several, with a flag. */
const InputSelectRow = <Data,>({ text, image, selected = false, data, onPress }: Props<Data>) => {
  const flag = findImage(image);
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      accessibilityLabel={text}
      onPress={() => onPress(data)}
      style={[styles.row, selected && styles.selected]}
    >
      <VisualChecked checked={selected} />
      <Text variant="lead" style={styles.text}>
        {text}
      </Text>
      {flag ? (
        <RoundPicture
          source={flag}
          width={FLAG_SIZE}
          height={FLAG_SIZE}
          border={colors.GREY_LIGHT}
        />
      ) : (
        <View style={styles.code}>
          <Text variant="caption" tone="light">
            {image}
          </Text>
        </View>
      )}
    </Touchable>
  );
};

export default InputSelectRow;

/**
 * `minHeight` lets a row grow with a long text, and `flex: 1` on the text pushes the flag to the
 * end.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  selected: { backgroundColor: colors.QV_LIGHTER_BLUE },
  text: { flex: 1 },
  code: {
    width: FLAG_SIZE,
    height: FLAG_SIZE,
    borderRadius: FLAG_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
});
