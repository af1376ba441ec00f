import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';

import { RefusedBooking } from './RefusedBooking';

// The refused order may have been for the whole fare, or for the lock itself.
test.each(['payment-not-completed', 'reservation-cancelled', 'declined-and-cancelled'] as const)(
  '%s says that nothing was charged, and of no fare that it is locked',
  async (refusal) => {
    await openPage(RefusedBooking, { refusal });
    expect(screen.getByText(/You were not charged/)).toBeOnTheScreen();
    expect(screen.queryByText(/(still|had) locked/)).toBeNull();
  },
);
