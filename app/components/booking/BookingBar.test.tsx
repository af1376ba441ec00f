import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';
import { Navigation } from '#/platform/navigation';

import { BookingBar } from './BookingBar';

const onBackToSearch = jest.fn();

const Page = () => {
  const [presses, setPresses] = useState(0);
  const goBackToSearch = () => {
    onBackToSearch(presses);
    setPresses(presses + 1);
  };
  return (
    <BookingBar screenName="results" confirmExit={jest.fn()} goBackToSearch={goBackToSearch} />
  );
};

test('a button of the bar calls the latest callback of the step', async () => {
  await renderPage(Page);
  const press = () =>
    act(async () => Navigation.pressButton({ buttonId: 'toSearch', componentId: 'page' }));
  await press();
  await press();
  expect(onBackToSearch.mock.calls).toEqual([[0], [1]]);
});
