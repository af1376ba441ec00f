import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { setUpBookingTests } from '../../extras/bookingTestUtils';
import { SeatsSection } from './SeatsSection';

const { open } = setUpBookingTests();

test.each([
  ['CUN', 'Assigned at check-in'],
  // The first flight has a small aircraft. The second one is operated by a partner, with a larger
  // one.
  ['QRO', 'Assigned at the airport'],
  ['ATL', 'Assigned at the airport'],
])('a traveler to %s without a selected seat is told where they get one', async (to, text) => {
  const { cart } = await open({ to, returnsInDays: undefined });
  await renderPage(SeatsSection, { cart });
  expect(screen.getAllByText(text)).toHaveLength(cart.getNonInfantTravelersCollection()!.length);
});
