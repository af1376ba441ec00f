import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageForTest';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import { makeState } from '#/reducers/stateForTest';

import { followFlight } from './followFlight';
import { useFollowing } from './useFollowing';

jest.mock('#/config/allowPush', () => ({ allowPush: async () => false }));
jest.mock('./followFlight', () => ({
  isSaved: () => false,
  followFlight: jest.fn(() => async () => true),
}));

test('where the phone refuses alerts nobody follows a single flight: there are no e-mails about it', async () => {
  const flight = { localId: '1' } as FlightStatusGroup;
  for (const member of [undefined, {}]) {
    const store = createTestStore(makeState({ member }));
    const wrapper = ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    );
    const { result } = renderHook(useFollowing, { wrapper });
    const isWaiting = () => store.getState().flightStatus.updatingTripCentralFlightStatus;
    await act(async () => {
      const answer = result.current.handleNotify(flight, true);
      // Nobody presses twice while the phone asks.
      expect(isWaiting()).toBe(true);
      await answer;
    });
    expect(isWaiting()).toBe(false);
    expect(followFlight).not.toHaveBeenCalled();
  }
});
