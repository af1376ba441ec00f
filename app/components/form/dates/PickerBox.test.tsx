import { render, screen } from '@testing-library/react-native';

import { PickerBox } from './PickerBox.web';

test('a browser selects the year of an expired document, so that the user can pick any other', () => {
  render(
    <PickerBox
      accessibilityLabel="Year"
      choices={['2027', '2028']}
      onPick={jest.fn()}
      placeholder="YYYY"
      value="2026"
    />,
  );
  expect(screen.UNSAFE_getByProps({ value: '2026', disabled: true }).type).toBe('option');
});
