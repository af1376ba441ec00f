import { StyleSheet, Text } from 'react-native';

import { VisualChecked } from '#/components/form/VisualChecked';
import { Touchable } from '#/components/controls/touchable';
import { colors, fonts, metrics } from '#/config/theme';

interface Props {
  text: string;
  isGiven: boolean;
  onPress: () => void;
}

/** One consent to tick, anywhere on its row. */
export const ConsentRow = ({ text, isGiven, onPress }: Props) => (
  <Touchable
    role="checkbox"
    aria-checked={isGiven}
    accessibilityLabel={text}
    onPress={onPress}
    style={styles.row}
  >
    <VisualChecked checked={isGiven} />
    <Text style={styles.text}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.getScaledRoundedValue(15),
  },
});
