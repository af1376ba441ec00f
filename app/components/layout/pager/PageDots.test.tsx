import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';

import { PageDots } from './PageDots';

const Cards = () => {
  const [index, setIndex] = useState(0);
  return <PageDots name="Card" count={2} index={index} onPageChange={setIndex} />;
};

test('whoever hears the screen turns the pages, and none beyond the first and the last', async () => {
  await renderPage(Cards);
  const dots = screen.getByRole('slider', { name: 'Card' });
  const turn = (actionName: string) =>
    fireEvent(dots, 'accessibilityAction', { nativeEvent: { actionName } });
  for (const [action, place] of [
    ['decrement', 1],
    ['increment', 2],
    ['increment', 2],
  ] as const) {
    turn(action);
    expect(dots).toHaveAccessibilityValue({ now: place, text: `${place} of 2` });
  }
});
