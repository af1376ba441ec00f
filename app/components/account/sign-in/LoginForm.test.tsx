import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import texts from '#/static/texts/en';

import LoginForm from './LoginForm';

const onSignIn = jest.fn();

const account = () => screen.getByLabelText(texts.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS);
const password = () => screen.getByLabelText(texts.NATIVE_WELCOMELOGIN_FIELD_PASSWORD);
const button = () => screen.getByRole('button', { name: texts.NATIVE_WELCOMELOGIN_LOGIN });

beforeEach(async () => {
  onSignIn.mockReset();
  await renderPage(LoginForm, { onSignIn });
});

test.each([
  ['12345', '000012345'],
  ['100200300', '100200300'],
  ['a@b.co', 'a@b.co'],
  ['Ana@Norvane.Example', 'Ana@Norvane.Example'],
  ["sean.o'neil@norvane.example", "sean.o'neil@norvane.example"],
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
  ['1234567890', texts.NATIVE_NUMBER_ACCOUNT_QV_REWARDS_ERROR],
  ['12ab', texts.NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR],
  ['ana@norvane', texts.NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR],
  ['ana', texts.NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR],
])('the account "%s" shows the error "%s" and disables the password', (typed, message) => {
  fireEvent.changeText(account(), typed);
  fireEvent(account(), 'blur');
  expect(screen.getByText(message)).toBeTruthy();
  expect(password()).toHaveProp('editable', false);
  expect(button()).toBeDisabled();
});

test('a member signs in after a password manager has filled in the password first', () => {
  for (const typed of ['s', 'secret']) {
    expect(password()).toHaveProp('editable', true);
    fireEvent.changeText(password(), typed);
  }
  fireEvent(account(), 'blur');
  expect(screen.getByText(texts.NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR)).toBeTruthy();
  expect(password()).toHaveProp('editable', true);
  fireEvent.changeText(account(), '100200300');
  fireEvent(account(), 'submitEditing');
  expect(onSignIn).toHaveBeenCalledWith(expect.objectContaining({ password: 'secret' }));
});
