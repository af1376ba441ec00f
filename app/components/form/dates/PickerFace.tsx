import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/components/controls/icon';
import { colors, fonts, LARGEST_TYPE } from '#/config/theme';

export interface PickerBoxProps {
  /** What a screen reader says of the box. */
  accessibilityLabel: string;
  placeholder: string;
  value: string;
  choices: readonly string[];
  disabled: boolean;
  id?: string;
  /** Of the text that tells what is wrong with the date, while it does. */
  errorId?: string;
  onPick: (value: string) => void;
}

/** People read 5, not 05. */
export const showChoice = (value: string): string => value.replace(/^0/, '');

type FaceProps = Pick<PickerBoxProps, 'value' | 'placeholder' | 'disabled'>;

/** What the box shows while its list is closed. A date that can't be changed here has no sign of a list. */
export const PickerFace = ({ value, placeholder, disabled }: FaceProps) => (
  <View style={pickerStyles.face}>
    <Text
      maxFontSizeMultiplier={LARGEST_TYPE}
      style={[
        pickerStyles.text,
        !value && pickerStyles.placeholder,
        disabled && pickerStyles.locked,
      ]}
    >
      {showChoice(value) || placeholder}
    </Text>
    {value !== '' && !disabled && <Icon name="CHECK" color="QV_GREEN" size={10} />}
    {!disabled && <Icon name="ARROW_DOWN" color="QV_BRAND_BLUE" size={10} />}
  </View>
);

export const pickerStyles = StyleSheet.create({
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
  locked: { color: colors.GREY },
});
