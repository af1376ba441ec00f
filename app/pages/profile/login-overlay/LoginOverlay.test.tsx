import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { submitSignIn } from '#/components/account/sign-in/submitSignIn';
import { NavigationService } from '#/config/NavigationService';
import { type AppStore, Failure } from '#/store/asyncActions';
import { createAppStore } from '#/store/createAppStore';
import { signInUserProfileErrorHandleAction } from '#/store/profile/profileActions';

import LoginOverlay from './LoginOverlay';

jest.mock('#/components/account/sign-in/submitSignIn', () => ({
  ...jest.requireActual('#/components/account/sign-in/submitSignIn'),
  submitSignIn: jest.fn(),
}));

const dismiss = jest.spyOn(NavigationService, 'dismissOverlay').mockResolvedValue();
const onGivenUp = jest.fn();
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  global.fetch = jest.fn().mockRejectedValue(new Error('offline'));
  store = await createAppStore({ reset: true });
  render(
    <Provider store={store}>
      <LoginOverlay
        componentId="overlay"
        dispatch={store.dispatch}
        onOverlayDismissCallback={onGivenUp}
      />
    </Provider>,
  );
  const [account, password] = screen.getAllByDisplayValue('');
  fireEvent.changeText(account!, '100200300');
  fireEvent.changeText(password!, 'secret');
});

const failWith = (code: string) => {
  const failure = new Failure({ isFatal: false, code, actionable: 'CONTINUE' });
  jest.mocked(submitSignIn).mockReturnValue(async () => failure);
};

const attempt = async () => {
  fireEvent.press(screen.getByRole('button', { name: /Sign in|Iniciar sesión/ }));
  await act(async () => {});
};

test('explains two failed sign-ins, then closes after the third one and calls the purchase back', async () => {
  failWith('500010');
  for (const _ of [1, 2]) {
    await attempt();
    expect(screen.getByText(/Check the password|Revisa la contraseña/)).toBeTruthy();
    expect(dismiss).not.toHaveBeenCalled();
  }
  await attempt();
  await waitFor(() => expect(onGivenUp).toHaveBeenCalledTimes(1));
  expect(dismiss).toHaveBeenCalledWith('overlay');
});

test('does not call the purchase back when the user closes the overlay', () => {
  fireEvent.press(screen.getByText(/Ahora no|Not now/));
  expect(dismiss).toHaveBeenCalledTimes(1);
  expect(onGivenUp).not.toHaveBeenCalled();
});

test('ignores a failure that arrives after the overlay was closed', async () => {
  failWith('500010');
  await attempt();
  await attempt();
  let fail = () => {};
  jest.mocked(submitSignIn).mockReturnValue(async (dispatch) => {
    await new Promise<void>((resolve) => (fail = resolve));
    const error = { code: '500010' };
    dispatch(signInUserProfileErrorHandleAction({ error, saveError: true, booking: true }));
    return new Failure({ isFatal: false, code: '500010', actionable: 'CONTINUE' });
  });
  await attempt();
  screen.unmount();
  await act(async () => fail());
  expect(store.getState().profile.error).toEqual({});
  expect(onGivenUp).not.toHaveBeenCalled();
});
