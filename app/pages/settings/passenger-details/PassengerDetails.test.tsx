/*
 * Runs the travel details page against a real store and checks what is saved, what survives a
 * restart and what is tracked. Helpers fill a field by its translated label, press the save button
 * and read the stored details. `store` is shared, so each test creates its own before rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { AppStore } from '#/store/asyncActions';
import { createAppStore } from '#/store/createAppStore';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import PassengerDetails from './PassengerDetails';

const pop = jest.spyOn(NavigationService, 'pop').mockResolvedValue();
let store: AppStore;

const renderDetails = () => {
  const props = { componentId: 'details', dispatch: store.dispatch, storefront: 'mx' };
  return render(
    <Provider store={store}>
      <PassengerDetails {...props} />
    </Provider>,
  );
};
const fill = (key: TranslationKey, text: string) =>
  fireEvent.changeText(screen.getByLabelText(TranslateManager.get(key)), text);
/**
 * The save button sits in the footer, after the fields and links, so it is the last button on the
 * page.
 */
const save = () => act(() => fireEvent.press(screen.getAllByRole('button').at(-1)!));
const getSaved = () => store.getState().kx.storedForm.passengerDetail;

test('saves only valid details, and shows them again', async () => {
  store = await createAppStore({ reset: true });
  const page = renderDetails();
  fill('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL', 'ana');
  save();
  expect(getSaved()).toEqual({});
  expect(pop).not.toHaveBeenCalled();

  fill('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL', 'ana@norvane.example');
  save();
  // Nobody chose the program: 'QV' is the page's initial value and is saved along with the email.
  expect(getSaved()).toEqual({ email: 'ana@norvane.example', frequentFlyerProgram: 'QV' });
  expect(pop).toHaveBeenCalledWith('details');

  page.unmount();
  renderDetails();
  expect(screen.getByDisplayValue('ana@norvane.example')).toBeTruthy();
});

test('keeps saved and unsaved details after a restart', async () => {
  // Pending writes must reach storage before the new store is made. Leaving out `reset` makes that
  // store load them.
  const restart = async () => {
    await flushPersistedState();
    store = await createAppStore();
  };
  const NUMBER = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FREQUENT_FLYER_NUMBER';
  const EMAIL = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL';
  store = await createAppStore({ reset: true });
  let page = renderDetails();
  fill(NUMBER, '100200302');
  for (const email of ['ana@norvane.example', 'rivera@norvane.example']) {
    save();
    page.unmount();
    await restart();
    page = renderDetails();
    expect(screen.getByDisplayValue('100200302')).toBeTruthy();
    fill(EMAIL, email);
    page.unmount();
    await restart();
    page = renderDetails();
    expect(screen.getByDisplayValue(email)).toBeTruthy();
    expect(screen.getByDisplayValue('100200302')).toBeTruthy();
  }
});

test('does not send a passport number to analytics', async () => {
  const track = jest.spyOn(TrackingActions, 'trackEventAddedCorporateNumber');
  store = await createAppStore({ reset: true });
  renderDetails();
  fill('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT', 'G12345678');
  save();
  // The details must have been saved, otherwise the missing tracking call would prove nothing.
  expect(getSaved()).toMatchObject({ passportNumber: 'G12345678' });
  expect(track).not.toHaveBeenCalled();
});
