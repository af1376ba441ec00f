/*
 * Covers a traveler with neither `cost` nor `price`: `SeatStrip` then formats an undefined total,
 * which has to come out as zero in the storefront's currency. The store is set before rendering,
 * because formatting happens during the render.
 */
import { render, screen } from '@testing-library/react-native';

import { MessageFormat } from '#/config/MessageFormat';

import { SeatStrip } from './SeatStrip';

test('a traveler without a seat pays nothing in the currency of the market', () => {
  const storefront = { storefront: 'eu', storefrontConfig: null };
  MessageFormat.setStore({ getState: () => ({ language: { language: 'en' }, storefront }) });
  render(
    <SeatStrip
      travelers={[{ id: '1', name: 'Ana' }]}
      currentTravelerIndex={0}
      onSelect={jest.fn()}
    />,
  );
  expect(screen.getByText('€0')).toBeOnTheScreen();
});
