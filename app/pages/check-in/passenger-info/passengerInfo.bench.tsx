import { AppRegistry } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import TranslateManager from '#/config/TranslateManager';
import { makeCart, makeLegIn } from '#/models/trips/fixtures';
import { initialize, setSyncErrors } from '#/reducers/form';
import { rootReducer } from '#/reducers/rootReducer';
import type { AppStore } from '#/store/asyncActions';
import { createInitialState } from '#/store/createInitialState';

import type { PassengerFormData } from './loadPassengerForm';
import { passengerInfoValidation } from './passengerFields';
import { PassengerForm } from './PassengerForm';
import { PassengerProvider } from './PassengerProvider';

export const title = "Leaving a field of a traveler's form after typing";
export const limit = 16;

const FORM = 'passengerInfo/BENCH1/1';
const ROUNDS = 40;

const VALUES = {
  gender: 'F',
  dateOfBirth: '1990-05-04',
  phone: { isoCode: 'MX', phoneNumber: '5512345678' },
  requiredTravelDocument: true,
  requiredDestinationAddress: true,
  requiredEmergencyContact: true,
  passportNumber: 'G12345678',
  passportIssuer: 'MX',
  passportExpiry: '2032-05-06',
  passportNationality: 'MX',
  passportResidence: 'MX',
  destinationCountry: 'US',
};

const passenger: PassengerFormData = {
  pnrCode: 'VISADO',
  leg: makeLegIn(20),
  form: FORM,
  traveler: makeCart([{ firstName: 'Ana', isSelectedToCheckin: true }])
    .getTravelersListToTravelerForm()
    .at(0)!,
  passengerIndex: 0,
  legIndex: 0,
  travelersNumber: 2,
  isFirstOfSeveral: true,
  isContactTracingUSA: true,
  formOptions: {
    isInfant: false,
    isManageBooking: false,
    needsResidence: true,
    repeatedSections: [],
    offersWheelchair: true,
    canDeclineContact: true,
  },
  lockedFields: [],
};

const Page = () => (
  <PassengerProvider passenger={passenger}>
    <PassengerForm form={FORM} />
  </PassengerProvider>
);

const showForm = async (): Promise<HTMLInputElement> => {
  const store = createStore(rootReducer, createInitialState(rootReducer)) as AppStore;
  TranslateManager.getInstance().setStore(store);
  store.dispatch(initialize(FORM, VALUES));
  store.dispatch(setSyncErrors(FORM, passengerInfoValidation(VALUES)));
  const rootTag = document.body.appendChild(document.createElement('div'));
  const App = () => (
    <Provider store={store}>
      <Page />
    </Provider>
  );
  AppRegistry.registerComponent('passenger-bench', () => App);
  AppRegistry.runApplication('passenger-bench', { rootTag });
  const find = async <Found extends HTMLElement>(selector: string): Promise<Found> => {
    for (;;) {
      await new Promise(requestAnimationFrame);
      const found = rootTag.querySelector<Found>(selector);
      if (found) return found;
    }
  };
  (await find('[aria-expanded=false]')).click();
  return find<HTMLInputElement>('input[autocomplete=email]');
};

export const run = async (): Promise<number> => {
  const field = await showForm();
  const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    field.focus();
    setText?.call(field, round % 2 ? 'ana@' : 'ana@example.com');
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    field.blur();
    await Promise.resolve();
    // Reading a size makes the browser calculate the layout.
    document.body.getBoundingClientRect();
    times.push(performance.now() - start);
  }
  return times.sort((a, b) => a - b)[ROUNDS / 2]!;
};
