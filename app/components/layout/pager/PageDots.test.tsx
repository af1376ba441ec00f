/*
 * Sends the accessibility actions of a screen reader to the dots and checks the value they
 * announce, with a small parent that keeps the index in its state.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';

import { PageDots } from './PageDots';

const Cards = () => {
  const [index, setIndex] = useState(0);
  return <PageDots name="Card" count={2} index={index} onPageChange={setIndex} />;
};

test('a screen reader user can turn the pages, but not beyond the first and the last one', async () => {
  await renderPage(Cards);
  const dots = screen.getByRole('slider', { name: 'Card' });
  const changePage = (actionName: string) =>
    fireEvent(dots, 'accessibilityAction', { nativeEvent: { actionName } });
  // The index starts at 0, so the first decrement would lead to -1 and the second increment to 2.
  // Both are ignored, and the value stays as it was.
  for (const [action, pageNumber] of [
    ['decrement', 1],
    ['increment', 2],
    ['increment', 2],
  ] as const) {
    changePage(action);
    expect(dots).toHaveAccessibilityValue({ now: pageNumber, text: `${pageNumber} of 2` });
  }
});
