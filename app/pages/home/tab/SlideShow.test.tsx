import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { openPage } from '#/components/page/pageForTest';

import { SlideShow } from './SlideShow';

const HEIGHT = 500;
const onSlide = jest.fn();

const Benefits = () => (
  <SlideShow index={1} isCurrent isEndless onSlide={onSlide}>
    <Text>Lounge</Text>
    <Text>Bag</Text>
  </SlideShow>
);

test('who swipes on from the last slide is at the first one again', async () => {
  await openPage(Benefits);
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: HEIGHT } } });
  jest.useFakeTimers();
  for (const place of [1, 2]) {
    const nativeEvent = { contentOffset: { x: 0, y: place * HEIGHT } };
    fireEvent.scroll(screen.getByTestId('PAGER'), { nativeEvent });
    act(() => jest.runOnlyPendingTimers());
  }
  jest.useRealTimers();
  expect(onSlide.mock.calls).toEqual([[1], [0]]);
});
