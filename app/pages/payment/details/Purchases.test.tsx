import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { Extras } from './Purchases';

const buy = (route: string, total: number) => ({
  route,
  lines: [
    {
      kind: 'extra' as const,
      type: 'SVI',
      quantity: 1,
      total,
      points: 0,
      emdNumbers: [],
      shares: [],
    },
  ],
});

test('extras of a flight and extras of the whole trip have separate sums, and open together', async () => {
  await renderPage(Extras, { purchases: [buy('MEX → CUN', 180), buy('', 430)] });
  const boxes = screen.getAllByRole('button', { expanded: false });
  expect(boxes).toHaveLength(2);
  expect(boxes[0]).toHaveTextContent(/\$180\.00/);
  expect(boxes[1]).toHaveTextContent(/\$430\.00/);
  fireEvent.press(boxes[0]!);
  expect(screen.getAllByRole('button', { expanded: true })).toHaveLength(2);
});
