import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { BookingRejectedModal } from './BookingRejectedModal';

// The rejected order may have been for the whole fare, or for the fare lock.
test.each(['payment-not-completed', 'reservation-cancelled', 'declined-and-cancelled'] as const)(
  '%s says that nothing was charged, and does not claim that a fare is locked',
  async (rejection) => {
    await renderPage(BookingRejectedModal, { rejection });
    expect(screen.getByText(/You weren't charged/)).toBeOnTheScreen();
    expect(screen.queryByText(/(still|had) locked/)).toBeNull();
  },
);
