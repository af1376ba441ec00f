import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';
import { Navigation } from '#/platform/navigation';

import { BookingBar } from './BookingBar';

const pressed = jest.fn();

const Page = () => {
  const [presses, setPresses] = useState(0);
  const goBackToSearch = () => {
    pressed(presses);
    setPresses(presses + 1);
  };
  return (
    <BookingBar screenName="results" confirmExit={jest.fn()} goBackToSearch={goBackToSearch} />
  );
};

test('a button of the bar does what the step does by now', async () => {
  await renderPage(Page);
  const press = () =>
    act(async () => Navigation.pressButton({ buttonId: 'toSearch', componentId: 'page' }));
  await press();
  await press();
  expect(pressed.mock.calls).toEqual([[0], [1]]);
});
