import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { BookingRejectedModal } from './BookingRejectedModal';

// The refused order may have been for the whole fare, or for the lock itself.
test.each(['payment-not-completed', 'reservation-cancelled', 'declined-and-cancelled'] as const)(
  '%s says that nothing was charged, and of no fare that it is locked',
  async (rejection) => {
    await renderPage(BookingRejectedModal, { rejection });
    expect(screen.getByText(/You weren't charged/)).toBeOnTheScreen();
    expect(screen.queryByText(/(still|had) locked/)).toBeNull();
  },
);
