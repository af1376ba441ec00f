import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import say from '#/static/texts/en';

import LoginForm from './LoginForm';

const onSignIn = jest.fn();

const account = () => screen.getByLabelText(say.NATIVE_WELCOMELOGIN_FIELD_ACCOUNT_QV_REWARDS);
const password = () => screen.getByLabelText(say.NATIVE_WELCOMELOGIN_FIELD_PASSWORD);
const button = () => screen.getByRole('button', { name: say.NATIVE_WELCOMELOGIN_LOGIN });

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
  ['1234567890', say.NATIVE_NUMBER_ACCOUNT_QV_REWARDS_ERROR],
  ['12ab', say.NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR],
  ['ana@norvane', say.NATIVE_LOGIN_ACCOUNT_EMAIL_ERROR],
  ['ana', say.NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR],
])('for "%s" it says %s and locks the password', (typed, message) => {
  fireEvent.changeText(account(), typed);
  fireEvent(account(), 'blur');
  expect(screen.getByText(message)).toBeTruthy();
  expect(password()).toHaveProp('editable', false);
  expect(button()).toBeDisabled();
});

test('whoever types the password first, as a keyboard may fill it in, signs in all the same', () => {
  for (const typed of ['s', 'secret']) {
    expect(password()).toHaveProp('editable', true);
    fireEvent.changeText(password(), typed);
  }
  fireEvent(account(), 'blur');
  expect(screen.getByText(say.NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR)).toBeTruthy();
  expect(password()).toHaveProp('editable', true);
  fireEvent.changeText(account(), '100200300');
  fireEvent(account(), 'submitEditing');
  expect(onSignIn).toHaveBeenCalledWith(expect.objectContaining({ password: 'secret' }));
});
