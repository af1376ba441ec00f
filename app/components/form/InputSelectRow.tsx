import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { FadingRoundImage } from '#/components/form/FadingRoundImage';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import { waitForIdle } from '#/platform/idle';

interface Props<Data> {
  text: string;
  image: string;
  selected?: boolean;
  data: Data;
  onPress: (data: Data) => void;
}

const FLAG_SIZE = 35;

/**
 * Loads the flags after the text is visible, because the first screen of the app must not wait for
 * images.
 */
const useFlags = () => {
  const [flags, setFlags] = useState<typeof import('#/config/theme/images')>();
  useEffect(() => {
    void waitForIdle()
      .then(() => import('#/config/theme/images'))
      .then(setFlags, () => undefined);
  }, []);
  return flags;
};

const InputSelectRowView = <Data,>({
  text,
  image,
  selected = false,
  data,
  onPress,
}: Props<Data>) => {
  const flags = useFlags();
  const flag = flags?.findImage(image);
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      accessibilityLabel={text}
      onPress={() => onPress(data)}
      style={[styles.row, selected && styles.selected]}
    >
      <VisualChecked checked={selected} />
      <Text variant="lead" size={18} style={styles.text}>
        {text}
      </Text>
      {flag ? (
        <FadingRoundImage
          source={flag}
          width={FLAG_SIZE}
          height={FLAG_SIZE}
          border={colors.GREY_LIGHT}
        />
      ) : (
        <View style={[styles.flagSpace, flags && styles.code]}>
          {flags && (
            <Text variant="caption" tone="inverse">
              {image}
            </Text>
          )}
        </View>
      )}
    </Touchable>
  );
};

export const InputSelectRow = memo(InputSelectRowView) as typeof InputSelectRowView;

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
  flagSpace: { width: FLAG_SIZE, height: FLAG_SIZE },
  code: {
    borderRadius: FLAG_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
});
