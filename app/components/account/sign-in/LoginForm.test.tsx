import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

import TranslateManager from '#/config/TranslateManager';

import LoginForm from './LoginForm';

const store = legacy_createStore(() => ({
  network: { isConnected: true },
  language: { language: 'es', bundles: {} },
}));
const onSignIn = jest.fn();

const account = () => screen.getByLabelText('NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS');
const password = () => screen.getByLabelText('NATIVE_WELCOMELOGIN_FIELD_PASSWORD');
const button = () => screen.getByRole('button', { name: 'NATIVE_WELCOMELOGIN_LOGIN' });

beforeEach(() => {
  onSignIn.mockReset();
  // Without words every text is its key.
  TranslateManager.getInstance().setStore(store);
  render(
    <Provider store={store}>
      <LoginForm loadingProfile={false} error={{}} onSignIn={onSignIn} />
    </Provider>,
  );
});

test.each([
  ['12345', '000012345'],
  ['100200300', '100200300'],
  ['a@b.co', 'a@b.co'],
  ['Ana@Norvane.Example', 'Ana@Norvane.Example'],
])('%s signs in as %s', (typed, sent) => {
  expect(button()).toBeDisabled();
  fireEvent.changeText(account(), typed);
  fireEvent.changeText(password(), 'secret');
  fireEvent.press(button());
  fireEvent(password(), 'submitEditing');
  const typedIn = [{ accountNumber: sent, password: 'secret', remember: false }];
  expect(onSignIn.mock.calls).toEqual([typedIn, typedIn]);
});

test.each([
  ['1234567890', 'NATIVE_NUMBER_ACCOUNT_QV_REWARDS_ERROR'],
  ['12ab', 'NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR'],
  ['ana@norvane', 'NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR'],
  ['', 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD'],
])('for "%s" it says %s and locks the password', (typed, message) => {
  fireEvent.changeText(account(), 'x');
  fireEvent.changeText(account(), typed);
  fireEvent(account(), 'blur');
  expect(screen.getByText(message)).toBeTruthy();
  expect(password()).toHaveProp('editable', false);
  expect(button()).toBeDisabled();
});
