import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { BookingRejectedModal } from './BookingRejectedModal';

// The rejected order may have been for the whole fare, or for the fare lock.
test.each(['payment-not-completed', 'reservation-cancelled', 'declined-and-cancelled'] as const)(
  '%s says that nothing was charged, claims no locked fare, and leads back to the flights',
  async (rejection) => {
    const repeatSearch = jest.fn();
    await renderPage(BookingRejectedModal, { rejection, onClose: jest.fn(), repeatSearch });
    expect(screen.getByText(/You weren't charged/)).toBeOnTheScreen();
    expect(screen.queryByText(/(still|had) locked/)).toBeNull();
    // Leaving the booking would delete its travelers.
    fireEvent.press(screen.getByRole('button', { name: 'Book again' }));
    expect(repeatSearch).toHaveBeenCalled();
  },
);
