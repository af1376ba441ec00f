import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { setClock } from '#/platform/clock';
import texts from '#/static/texts/en';

import Calendar from './Calendar';

beforeAll(() => setClock('2027-02-05T12:00:00'));
afterAll(() => setClock());

// An offer opens the search with its departure, which users move before they choose a return.
test('the first day belongs to the date that the user has pressed in the search', async () => {
  const onComplete = jest.fn();
  const props = { flightType: 'ROUND_TRIP', departing: '2027-02-10', onComplete } as const;
  const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
  const confirm = texts.NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM;

  const { unmount } = await renderPage(Calendar, props);
  press(/February 12/);
  press(/February 14/);
  press(confirm);
  expect(onComplete).toHaveBeenLastCalledWith('2027-02-12', '2027-02-14');
  unmount();

  await renderPage(Calendar, { ...props, isSelectingReturn: true });
  press(/February 12/);
  press(confirm);
  expect(onComplete).toHaveBeenLastCalledWith('2027-02-10', '2027-02-12');
});
