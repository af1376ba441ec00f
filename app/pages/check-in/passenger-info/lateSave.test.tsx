import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { openHost } from '#/flows/hostForTest';
import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import { getTravelerForm } from '#/models/forms/travelerForm';
import type { FormValues } from '#/models/forms/valuePath';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

const PAGE = 'MY_TRIPS_CHECK_IN_PASSENGER_INFO';

let host: Awaited<ReturnType<typeof openHost>>;
beforeAll(async () => {
  host = await openHost(PAGE);
  const { setStorefrontAndLanguage } = await import('#/store/languageActions');
  await host.store.dispatch(setStorefrontAndLanguage('mx', 'en', true));
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const readFirst = () =>
  host.store.getState().shoppingCart.cartModel.getTravelersListToTravelerForm()[0]!;

const begin = async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { openSelection } = await import('../passengers/openSelection');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { dispatch } = host.store;
  const pnrCode = 'LIGERA';
  const found = await act(() => dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  if (isFailure(found)) throw new Error('There is no such trip');
  const step = { flowObject, pnrCode, legCode: found[0]!.getAllLegs()[0]!.legCode };
  await act(() => dispatch(openSelection(step)));
  const passProps = { ...step, isModal: true, pageName: PAGE, passengerIndex: 0 };
  await act(() => NavigationService.showModal({ screen: PAGE, passProps }));
  await host.reach(PAGE);
  await screen.findAllByText('Continue');
};

const type = (values: FormValues) => {
  const form: string = getTravelerForm(PASSENGER_INFO_FORM_ID, 'LIGERA', readFirst());
  return act(async () => {
    for (const [name, value] of Object.entries(values)) {
      host.store.dispatch(change(form, name, value));
    }
  });
};

const goOn = () =>
  act(async () => {
    fireEvent.press(screen.getAllByText('Continue').at(-1)!);
    await host.airline.whenQuiet();
  });

test('what is corrected in a check-in that was begun anew, as the first was slow to be saved, is saved', async () => {
  await begin();
  await type({
    phone: { isoCode: 'MX', phoneNumber: '5512345678' },
    emergencyContactOptOut: true,
    ktn: '11111111',
  });
  const answer = host.airline.holdBack(({ method }) => method === 'PUT');
  await goOn();
  expect(host.store.getState().shoppingCart.updating).toBe(true);
  await act(() => Navigation.dismissAllModals());
  await begin();
  await type({ ktn: '22222222' });
  await act(async () => {
    answer();
    await host.airline.whenQuiet();
  });
  await goOn();
  expect(readFirst()).toMatchObject({ ktn: '22222222' });
});
