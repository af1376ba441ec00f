/*
 * Checks both ways to use the box: with a state of its own that a press changes, and controlled by
 * its parent through `onToggle`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import ExpandableBox, { type ExpandableBoxProps } from './ExpandableBox';

const box = (props: Partial<ExpandableBoxProps>) => (
  <ExpandableBox title="Bags" {...props}>
    <Text>One piece</Text>
  </ExpandableBox>
);
const press = () => fireEvent.press(screen.getByRole('button'));
/**
 * Uses a query that returns null instead of throwing, so a closed box gives false.
 */
const isOpen = () => screen.queryByRole('button', { expanded: true }) !== null;

test('opens and closes on a press, and stays open when its parent renders again', () => {
  const { rerender } = render(box({ expanded: false }));
  expect(screen.queryByText('One piece')).toBeNull();
  press();
  expect(isOpen()).toBe(true);
  screen.getByText('One piece');
  // The parent renders again with the same `expanded` and another price. Only a change of
  // `expanded` may override what the user has pressed.
  rerender(box({ expanded: false, price: '$420' }));
  expect(isOpen()).toBe(true);
  press();
  expect(isOpen()).toBe(false);
  // Now `expanded` does change, from false to true, so the closed box follows it.
  rerender(box({ expanded: true }));
  expect(isOpen()).toBe(true);
});

test('opens and closes only through `expanded` when `onToggle` is set', () => {
  const onToggle = jest.fn();
  const { rerender } = render(box({ expanded: false, onToggle }));
  press();
  expect(onToggle).toHaveBeenCalledTimes(1);
  // The press is only reported. The box stays closed until the parent passes the new value.
  expect(isOpen()).toBe(false);
  rerender(box({ expanded: true, onToggle }));
  expect(isOpen()).toBe(true);
});
