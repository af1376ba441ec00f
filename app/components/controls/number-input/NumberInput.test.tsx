/*
 * Runs NumberInput inside a small parent that keeps the number in state, with fake timers in
 * control of the delay before a change is reported. renderCounter returns the mock that records
 * each reported number.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import NumberInput, { type NumberInputProps } from './NumberInput';

jest.useFakeTimers();

const press = (buttonIndex: 0 | 1) => fireEvent.press(screen.getAllByRole('button')[buttonIndex]!);
const [LESS, MORE] = [0, 1] as const;
/**
 * As long as the component's own delay, so a scheduled change is reported by the end of it.
 */
const waitForChange = () => act(() => jest.advanceTimersByTime(150));

const renderCounter = (props: Partial<NumberInputProps>) => {
  const onChange = jest.fn();
  const Counter = () => {
    const [value, setValue] = useState(props.value ?? 0);
    const change = (next: number) => {
      onChange(next);
      // This parent refuses 13: the number is reported, but the value stays as it was.
      if (next !== 13) setValue(next);
    };
    return <NumberInput label="Bags" {...props} onChange={change} value={value} />;
  };
  render(<Counter />);
  return onChange;
};

test('shows quick presses at once, stays within the limits and reports them as one change', () => {
  const onChange = renderCounter({ value: 3, minValue: 0 });
  [1, 2, 3].forEach(() => press(LESS));
  screen.getByText('0');
  // The number is already at minValue, so this press must change nothing.
  press(LESS);
  expect(onChange).not.toHaveBeenCalled();
  waitForChange();
  expect(onChange.mock.calls).toEqual([[0]]);
});

test('returns to the old number if the caller rejects the new one, and adds free bags only to the displayed number', () => {
  const onChange = renderCounter({ value: 12, freeBaggageChecked: 1 });
  // 12 becomes a pending 13, displayed as 13 + 1 = 14. After the refusal, 12 + 1 = 13 is
  // displayed.
  press(MORE);
  screen.getByText('14');
  waitForChange();
  screen.getByText('13');
  expect(onChange).toHaveBeenCalledWith(13);
});

test('reports the last press when the counter unmounts', () => {
  const onChange = renderCounter({ value: 1 });
  press(MORE);
  screen.unmount();
  expect(onChange.mock.calls).toEqual([[2]]);
});
