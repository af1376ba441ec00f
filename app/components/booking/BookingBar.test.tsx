import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { openPage } from '#/components/page/pageForTest';
import { Navigation } from '#/platform/navigation';

import { BookingBar } from './BookingBar';

const pressed = jest.fn();

const Page = () => {
  const [presses, setPresses] = useState(0);
  const toSearch = () => {
    pressed(presses);
    setPresses(presses + 1);
  };
  return <BookingBar screenName="results" askToLeave={jest.fn()} toSearch={toSearch} />;
};

test('a button of the bar does what the step does by now', async () => {
  await openPage(Page);
  const press = () =>
    act(async () => Navigation.pressButton({ buttonId: 'toSearch', componentId: 'page' }));
  await press();
  await press();
  expect(pressed.mock.calls).toEqual([[0], [1]]);
});
