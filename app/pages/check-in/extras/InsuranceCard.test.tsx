import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { openHost } from '#/flows/hostForTest';

import { beginCheckIn } from '../shared/hostedCheckInForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let host: Awaited<ReturnType<typeof openHost>>;
beforeAll(async () => {
  host = await openHost('MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS', 'COVERAGE_INFORMATION');
  // Elsewhere one insurance is for everybody.
  const { setStorefrontAndLanguage } = await import('#/store/languageActions');
  await host.store.dispatch(setStorefrontAndLanguage('mx', 'es', true));
});
afterAll(() => host.airline.close());

test('a family that insures everybody reads that the baby is left out', async () => {
  const say = TranslateManager.get;
  const { trip: passProps } = await beginCheckIn(host, 'FAMILI');
  await act(() =>
    NavigationService.showModal({ screen: 'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS', passProps }),
  );
  const add = `${say('NATIVE_ANCILLARIES_ADD')}: ${say('NATIVE_EXTRAS_PI_TITLE')}`;
  fireEvent.press(await screen.findByRole('button', { name: add }));
  const covers = await screen.findAllByRole('checkbox', {
    name: new RegExp(say('NATIVE_PI_BASIC_INSURANCE')),
  });
  covers.forEach((cover) => fireEvent.press(cover));
  await act(async () => fireEvent.press(screen.getByText(say('NATIVE_BUTTON_SAVE'))));
  const leftOut = say('NATIVE_BOOKING_INSURANCE_UNINSURABLE', { names: 'Bruno Rivera' });
  expect(await screen.findByText(leftOut)).toBeVisible();
});
