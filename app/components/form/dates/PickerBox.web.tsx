import { type CSSProperties, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/config/theme';
import { getErrorAccessibilityProps } from '../text/getErrorAccessibilityProps';
import { type PickerBoxProps, PickerBoxValue, pickerStyles, formatChoice } from './PickerBoxValue';

/** A styled box under a transparent `<select>`, which opens the browser's own list. */
export const PickerBox = ({
  accessibilityLabel,
  placeholder,
  value,
  choices,
  id,
  errorId,
  onPick,
}: PickerBoxProps) => {
  const [isFocused, setIsFocused] = useState(false);
  // For example the year of an expired document. It needs an option of its own: otherwise the
  // browser selects the first choice, and picking that one changes nothing.
  const unlistedValue = choices.includes(value) ? '' : value;
  return (
    <View style={[pickerStyles.box, isFocused && styles.focused]}>
      <View aria-hidden>
        <PickerBoxValue placeholder={placeholder} value={value} />
      </View>
      <select
        {...getErrorAccessibilityProps(errorId)}
        id={id}
        aria-label={accessibilityLabel}
        onBlur={() => setIsFocused(false)}
        onChange={({ target }) => onPick(target.value)}
        onFocus={() => setIsFocused(true)}
        style={selectStyle}
        value={value}
      >
        <option disabled hidden value={unlistedValue}>
          {formatChoice(unlistedValue) || placeholder}
        </option>
        {choices.map((choice) => (
          <option key={choice} value={choice}>
            {formatChoice(choice)}
          </option>
        ))}
      </select>
    </View>
  );
};

const selectStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  // Safari on iOS zooms the page when a field with a smaller font gets the focus.
  fontSize: 16,
  opacity: 0,
  cursor: 'pointer',
};

const styles = StyleSheet.create({
  focused: { boxShadow: `0 2px 0 ${colors.QV_LIGHT_BLUE}` },
});
