import { StyleSheet, Text, View } from 'react-native';
import Icon from '#/components/controls/icon/Icon';
import { colors, fonts, MAX_FONT_SCALE } from '#/config/theme';

export interface PickerBoxProps {
  accessibilityLabel: string;
  placeholder: string;
  value: string;
  choices: readonly string[];
  id?: string;
  errorId?: string;
  onPick: (value: string) => void;
}

export const formatChoice = (value: string): string => value.replace(/^0/, '');

export const PickerBoxValue = ({ value, placeholder }: { value: string; placeholder: string }) => (
  <View style={pickerStyles.face}>
    <Text
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      style={[pickerStyles.text, !value && pickerStyles.placeholder]}
    >
      {formatChoice(value) || placeholder}
    </Text>
    {value !== '' && <Icon name="CHECK" color="QV_GREEN" size={10} />}
    <Icon name="ARROW_DOWN" color="QV_BRAND_BLUE" size={10} />
  </View>
);

export const pickerStyles = StyleSheet.create({
  box: { flexGrow: 1 },
  face: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: {
    flexGrow: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: 16,
    fontVariant: ['tabular-nums'],
  },
  placeholder: { color: colors.INPUT_PLACEHOLDER_IOS },
});
