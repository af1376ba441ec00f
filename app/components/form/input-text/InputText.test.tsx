/*
 * Checks when the clear button is there, what it does, and how text colors are resolved.
 * Everything is found by its accessibility label, and translations return their key, so the button
 * is found by that key.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { colors } from '#/config/theme';

import InputText from './InputText';

const CLEAR = 'NATIVE_FORM_CLEAR_FIELD';

// Only `get` is needed, because the tests don't set `shouldTranslate`.
jest.mock('#/config/TranslateManager', () => ({
  __esModule: true,
  default: { get: (key: string) => key },
}));
jest.useFakeTimers();

test('the clear button is visible while the field has the focus and a value, and clears the field', () => {
  const onChangeText = jest.fn();
  const field = (value: string) => (
    <InputText label="City" value={value} onChangeText={onChangeText} clearButton />
  );
  const { rerender } = render(field('Mérida'));
  expect(screen.queryByLabelText(CLEAR)).toBeNull();

  fireEvent(screen.getByLabelText('City'), 'focus');
  fireEvent.press(screen.getByLabelText(CLEAR));
  expect(onChangeText).toHaveBeenCalledWith('');

  // The press only reported the empty text; the value changes when the parent passes it.
  rerender(field(''));
  expect(screen.queryByLabelText(CLEAR)).toBeNull();

  rerender(field('Mérida'));
  fireEvent(screen.getByLabelText('City'), 'blur');
  // The focus state ends after a delay, and `act` lets React apply the update before the check.
  act(() => jest.runAllTimers());
  expect(screen.queryByLabelText(CLEAR)).toBeNull();
});

test('accepts keys of colors and color values', () => {
  const { rerender } = render(<InputText label="City" textColor="QV_RED" />);
  expect(screen.getByLabelText('City')).toHaveStyle({ color: colors.QV_RED });
  rerender(<InputText label="City" textColor="#123456" />);
  expect(screen.getByLabelText('City')).toHaveStyle({ color: '#123456' });
  rerender(<InputText label="City" />);
  expect(screen.getByLabelText('City')).toHaveStyle({ color: colors.GREY });
});
