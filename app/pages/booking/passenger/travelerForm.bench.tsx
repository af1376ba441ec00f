import { AppRegistry } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import TranslateManager from '#/config/TranslateManager';
import { getTravelerFormId } from '#/models/booking/formIds';
import { flushPendingEdits } from '#/platform/pending-edits';
import { initialize } from '#/reducers/form';
import { rootReducer } from '#/reducers/rootReducer';
import type { AppStore } from '#/store/asyncActions';
import { createInitialState } from '#/store/createInitialState';

import { TravelerForm } from './TravelerForm';
import type { TravelerFormOptions } from './travelerRules';

export const title = 'One key press in the form of the first of nine travelers';
export const limit = 16;

const TRAVELER_COUNT = 9;
const FIRST_NAME = 'Guadalupe Montserrat';
const VALUES = {
  gender: 'F',
  lastName: 'Ruiz',
  dateOfBirth: '1990-05-04',
  email: 'ana@example.com',
};

const formOptions: TravelerFormOptions = {
  passengerIndex: 0,
  passengerType: 'ADULT',
  departureDate: '2027-01-10',
  needsResidence: true,
  needsCubaTravelPurpose: true,
  profileStatus: 'new',
  nicknames: [],
};

const showForm = async (): Promise<HTMLInputElement> => {
  const store = createStore(rootReducer, createInitialState(rootReducer)) as AppStore;
  TranslateManager.getInstance().setStore(store);
  for (let slot = 0; slot < TRAVELER_COUNT; slot += 1) {
    store.dispatch(initialize(getTravelerFormId(slot), VALUES));
  }
  const rootTag = document.body.appendChild(document.createElement('div'));
  const App = () => (
    <SafeAreaProvider>
      <Provider store={store}>
        <TravelerForm
          form={getTravelerFormId(0)}
          totalPassengers={TRAVELER_COUNT}
          hasNext
          formOptions={formOptions}
          onSubmit={() => undefined}
        />
      </Provider>
    </SafeAreaProvider>
  );
  AppRegistry.registerComponent('traveler-bench', () => App);
  AppRegistry.runApplication('traveler-bench', { rootTag });
  for (;;) {
    await new Promise(requestAnimationFrame);
    const field = rootTag.querySelector<HTMLInputElement>('input');
    if (field) return field;
  }
};

export const run = async (): Promise<number> => {
  const field = await showForm();
  field.focus();
  const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  const times: number[] = [];
  for (let length = 1; length <= FIRST_NAME.length; length += 1) {
    await new Promise(requestAnimationFrame);
    const begin = performance.now();
    setText?.call(field, FIRST_NAME.slice(0, length));
    field.dispatchEvent(new Event('input', { bubbles: true }));
    flushPendingEdits();
    // Reading a size makes the browser lay the page out.
    await Promise.resolve(document.body.offsetHeight);
    times.push(performance.now() - begin);
  }
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
};
