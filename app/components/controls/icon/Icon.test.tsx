/*
 * Checks the style of a flipped glyph, the spinner drawn for LOADING, and the labelled button that
 * an icon with onPress becomes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';

import { colors, IconGlyphs } from '#/config/theme';

import Icon from './Icon';

test('renders a mirrored glyph at its full height, without taking more space than its line', () => {
  render(<Icon name="PLANE" flip />);
  // This icon has neither a label nor onPress, so it is aria-hidden and the query must include
  // hidden elements. The defaults, size 15 and line height 10, give the margin (10 - 15) / 2 =
  // -2.5.
  const glyph = screen.getByText(IconGlyphs.PLANE, { includeHiddenElements: true });
  expect(glyph).toHaveStyle({
    color: colors.GREY,
    fontSize: 15,
    lineHeight: 15,
    marginVertical: -2.5,
  });
  expect(glyph).toHaveStyle({ transform: [{ scaleX: -1 }] });
});

test('shows a spinner for LOADING', () => {
  render(<Icon name="LOADING" color="QV_RED" />);
  expect(screen.UNSAFE_getByType(ActivityIndicator).props.color).toBe(colors.QV_RED);
});

test('is a button with a label if it has onPress', () => {
  const onPress = jest.fn();
  render(<Icon name="BELL" onPress={onPress} accessibilityLabel="Notify me" />);
  fireEvent.press(screen.getByRole('button', { name: 'Notify me' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
