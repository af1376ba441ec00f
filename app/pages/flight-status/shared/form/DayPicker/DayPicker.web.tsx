import type { CSSProperties } from 'react';
import { View } from 'react-native';

import { colors } from '#/config/theme';

import type { DayPickerProps } from '.';

/** The browser's own list of choices lies over the field, with its text unseen. */
export const DayPicker = ({ label, options, value, onSelect, children }: DayPickerProps) => (
  <View>
    <View aria-hidden>{children}</View>
    <select
      aria-label={label}
      onChange={({ target }) => onSelect(target.value)}
      style={overField}
      value={value}
    >
      {options.map((option) => (
        <option key={option.value} style={choice} value={option.value}>
          {option.text}
        </option>
      ))}
    </select>
  </View>
);

const overField: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  // Below 16 points iOS enlarges the whole page when the list opens.
  fontSize: 16,
  border: 0,
  appearance: 'none',
  color: 'transparent',
  background: 'transparent',
  cursor: 'pointer',
};

const choice: CSSProperties = { color: colors.QV_BRAND_BLUE };
