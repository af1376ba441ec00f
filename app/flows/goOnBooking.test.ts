import { NavigationService } from '#/config/NavigationService';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { connectToAirline } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

test('a booking that is read slowly opens only where it was asked for, and is offered there again', async () => {
  const airline = await connectToAirline();
  const { createAppStore } = await import('#/store/createAppStore');
  const { writeStore } = await import('#/store/persistence/writeStore');
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  const { saveFlightSearch, updateCurrentBookingIndex } =
    await import('#/store/bookingFlowActions');
  const { getSearchForm } = await import('#/store/bookingSearch');
  const { canGoOnBooking, goOnBooking } = await import('./goOnBooking');
  const former = await createAppStore(true);
  await former.dispatch(prepareBooking());
  former.dispatch(saveFlightSearch(getSearchForm(former.getState()) as never));
  former.dispatch(updateCurrentBookingIndex(4));
  await writeStore();

  const { dispatch, getState } = await createAppStore();
  const open = jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  const isSeen = jest.spyOn(Navigation, 'isSeen').mockReturnValue(true);
  const answer = airline.holdBack('/booking/cart');
  const goingOn = dispatch(goOnBooking('search'));
  await airline.whenQuiet();
  isSeen.mockReturnValue(false);
  answer();
  await goingOn;
  expect(open).not.toHaveBeenCalled();
  expect(canGoOnBooking(getState())).toBe(true);

  // They have looked for something else meanwhile: the steps tell of the trip in the cart.
  const { origin, departing } = getSearchForm(getState());
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'origin', { code: 'GDL' }));
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'departing', '2099-01-01'));
  isSeen.mockReturnValue(true);
  await dispatch(goOnBooking('search'));
  expect(open.mock.calls[0]![0]).toHaveLength(3);
  expect(getSearchForm(getState())).toMatchObject({ origin, departing });
  await airline.close();
});
