import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import NumberInput, { type NumberInputProps } from './NumberInput';

jest.useFakeTimers();

const press = (place: 0 | 1) => fireEvent.press(screen.getAllByRole('button')[place]!);
const [LESS, MORE] = [0, 1] as const;
const rest = () => act(() => jest.advanceTimersByTime(150));

const count = (props: Partial<NumberInputProps>) => {
  const onChange = jest.fn();
  const Counter = () => {
    const [value, setValue] = useState(props.value ?? 0);
    const change = (next: number) => {
      onChange(next);
      if (next !== 13) setValue(next);
    };
    return <NumberInput label="Bags" {...props} onChange={change} value={value} />;
  };
  render(<Counter />);
  return onChange;
};

test('a burst of presses shows at once, stays within the bounds and arrives as one change', () => {
  const onChange = count({ value: 3, minValue: 0 });
  [1, 2, 3].forEach(() => press(LESS));
  screen.getByText('0');
  press(LESS);
  expect(onChange).not.toHaveBeenCalled();
  rest();
  expect(onChange.mock.calls).toEqual([[0]]);
});

test('a refused number gives way to the one that holds, and free bags only join what is shown', () => {
  const onChange = count({ value: 12, freeBaggageChecked: 1 });
  press(MORE);
  screen.getByText('14');
  rest();
  screen.getByText('13');
  expect(onChange).toHaveBeenCalledWith(13);
});

test('what was pressed last arrives also when the counter goes away', () => {
  const onChange = count({ value: 1 });
  press(MORE);
  screen.unmount();
  expect(onChange.mock.calls).toEqual([[2]]);
});
