import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { SlideShow } from './SlideShow';

const HEIGHT = 500;
const onSlideChange = jest.fn();

const Benefits = () => (
  <SlideShow index={1} isCurrent isEndless onSlideChange={onSlideChange}>
    <Text>Lounge</Text>
    <Text>Bag</Text>
  </SlideShow>
);

test.each([
  [1.4, 1],
  [1.6, 0],
  [2, 0],
])(
  'at scroll position %s, slide %i is the current one: the first slide follows the last',
  async (scrollPosition, slide) => {
    await renderPage(Benefits);
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: HEIGHT } } });
    const nativeEvent = { contentOffset: { x: 0, y: scrollPosition * HEIGHT } };
    fireEvent.scroll(screen.getByTestId('PAGER'), { nativeEvent });
    expect(onSlideChange).toHaveBeenLastCalledWith(slide);
  },
);
