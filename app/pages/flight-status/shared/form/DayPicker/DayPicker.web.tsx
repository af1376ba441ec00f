import type { CSSProperties } from 'react';
import { View } from 'react-native';

import { colors } from '#/config/theme';

import type { DayPickerProps } from '.';

/** An invisible `select` covers the field, so that a press opens the browser's own list. */
export const DayPicker = ({ label, options, value, onSelect, children }: DayPickerProps) => (
  <View>
    <View aria-hidden>{children}</View>
    <select
      aria-label={label}
      onChange={({ target }) => onSelect(target.value)}
      style={selectStyle}
      value={value}
    >
      {options.map((option) => (
        <option key={option.value} style={optionStyle} value={option.value}>
          {option.text}
        </option>
      ))}
    </select>
  </View>
);

const selectStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  // Below 16 px, Safari on iOS zooms into the page when the list opens.
  fontSize: 16,
  border: 0,
  appearance: 'none',
  color: 'transparent',
  background: 'transparent',
  cursor: 'pointer',
};

const optionStyle: CSSProperties = { color: colors.QV_BRAND_BLUE };
