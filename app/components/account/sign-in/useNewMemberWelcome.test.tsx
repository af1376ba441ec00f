import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { ActionTypes } from '#/store/asyncActions';

import { useNewMemberWelcome } from './useNewMemberWelcome';

test('a new member sees the welcome screen only once, also when the page opens again', () => {
  const onSignIn = jest.fn();
  const store = createTestStore();
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { START, SUCCESS } = ActionTypes.SIGN_UP_USER_PROFILE;
  const register = (result: object) =>
    act(() => {
      store.dispatch({ type: START });
      store.dispatch({ type: SUCCESS, result });
    });
  const open = () =>
    renderHook(() => useNewMemberWelcome({ onSignIn, onClose: jest.fn() }), { wrapper });

  const { unmount } = open();
  register({ isSuccess: false, errorDescription: 'This email already has an account.' });
  expect(showModal).not.toHaveBeenCalled();
  register({ isSuccess: true, accountNumber: '12345' });
  expect(showModal).toHaveBeenCalledTimes(1);
  const { passProps } = showModal.mock.lastCall![0] as { passProps: Record<string, unknown> };
  expect(passProps).toMatchObject({ altivaNumber: '12345' });
  (passProps.onPressProfileLink as () => void)();
  expect(onSignIn).toHaveBeenCalledWith(expect.objectContaining({ accountNumber: '000012345' }));
  unmount();
  open();
  expect(showModal).toHaveBeenCalledTimes(1);
});
