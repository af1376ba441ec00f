import { act, fireEvent, screen } from '@testing-library/react-native';

import { showMessage } from '#/config/showMessage';
import { NavigationService } from '#/config/NavigationService';
import { createTestApp } from '#/flows/flowTestUtils';
import {
  PASSENGER_INFO_FORM_ID,
  PASSENGERS_FREQUENT_FLYER_FORM_ID,
  TIMATIC_VISA_INFO_FORM_ID,
  type TravelerFormKind,
} from '#/models/booking/formIds';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import type { FormValues } from '#/models/forms/valuePath';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

const INFO = 'MY_TRIPS_CHECK_IN_PASSENGER_INFO';
const VISA = 'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(INFO, VISA, 'FREQUENT_FLYER_NUMBER');
  const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
  await host.store.dispatch(
    setStorefrontAndLanguage({ storefront: 'mx', language: 'en', isChoice: true }),
  );
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const getFirstTraveler = () =>
  host.store.getState().shoppingCart.cartModel.getTravelersListToTravelerForm()[0]!;

interface FormPage {
  page: typeof INFO | typeof VISA;
  pnrCode: string;
  kind: TravelerFormKind;
}

const openForm = async ({ page, pnrCode }: FormPage) => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { loadPassengerSelection } = await import('../passengers/loadPassengerSelection');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { dispatch } = host.store;
  const found = await act(() => dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  if (isFailure(found)) throw new Error('There is no such trip');
  const step = { flowObject, pnrCode, legCode: found[0]!.getAllLegs()[0]!.legCode };
  await act(() => dispatch(loadPassengerSelection(step)));
  const passProps = { ...step, isModal: true, pageName: page, passengerIndex: 0 };
  await act(() => NavigationService.showModal({ screen: page, passProps }));
  await host.waitForScreen(page);
  await screen.findAllByText('Continue');
};

const enterValues = ({ kind, pnrCode }: FormPage, values: FormValues) => {
  const form: string = getCheckInFormId(kind, pnrCode, getFirstTraveler());
  return act(async () => {
    for (const [name, value] of Object.entries(values)) {
      host.store.dispatch(change(form, name, value));
    }
  });
};

const pressContinue = () =>
  act(async () => {
    fireEvent.press(screen.getAllByText('Continue').at(-1)!);
    await host.airline.waitForResponses();
  });

test.each<[string, FormPage, FormValues, FormValues, object]>([
  [
    'details',
    { page: INFO, pnrCode: 'LIGERA', kind: PASSENGER_INFO_FORM_ID },
    {
      phone: { isoCode: 'MX', phoneNumber: '5512345678' },
      emergencyContactOptOut: true,
      ktn: '11111111',
    },
    { ktn: '22222222' },
    { ktn: '22222222' },
  ],
  [
    'visa',
    { page: VISA, pnrCode: 'VISADO', kind: TIMATIC_VISA_INFO_FORM_ID },
    {
      paper: 'visa',
      visaNumber: '11111111',
      visaExpirationDate: '2035-01-01',
      visaEmisionCountry: 'US',
      visaCountry: 'US',
    },
    { visaNumber: '22222222' },
    { visaInfo: { number: '22222222' } },
  ],
])(
  "saves corrections of a traveler's %s when the user has restarted the check-in during a slow save",
  async (_name, formPage, firstValues, corrections, saved) => {
    await openForm(formPage);
    await enterValues(formPage, firstValues);
    const releaseResponse = host.airline.delayResponse(({ method }) => method === 'PUT');
    await pressContinue();
    expect(host.store.getState().shoppingCart.updating).toBe(true);
    await act(() => Navigation.dismissAllModals());
    await openForm(formPage);
    await enterValues(formPage, corrections);
    await act(async () => {
      releaseResponse();
      await host.airline.waitForResponses();
    });
    await act(() => Navigation.dismissAllModals());
    await openForm(formPage);
    await pressContinue();
    expect(getFirstTraveler()).toMatchObject(saved);
  },
);

test('tells a user who has left the page that their frequent flyer number was rejected', async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { default: flow } = await import('#/flows/frequentFlyerNumberFlow');
  const { airline, store } = host;
  const pnrCode = 'LIGERA';
  const found = await act(() => store.dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  if (isFailure(found)) throw new Error('There is no such trip');
  const { legCode } = found[0]!.getAllLegs()[0]!;
  await act(async () => void flow.next(host.getCallingScreen(), { pnrCode, legCode }));
  await host.waitForScreen('FREQUENT_FLYER_NUMBER');
  const form: string = PASSENGERS_FREQUENT_FLYER_FORM_ID;
  await act(async () => {
    store.dispatch(change(form, 'traveler_1.name', 'QV'));
    store.dispatch(change(form, 'traveler_1.number', '98765432101'));
  });
  const releaseResponse = airline.delayResponse(({ method }) => method === 'PUT');
  await act(async () => {
    fireEvent.press(screen.getAllByText('Save').at(-1)!);
    await airline.waitForResponses();
  });
  await act(() => Navigation.dismissAllModals());
  await act(async () => {
    releaseResponse();
    await airline.waitForResponses();
  });
  expect(showMessage).toHaveBeenCalledTimes(1);
});
