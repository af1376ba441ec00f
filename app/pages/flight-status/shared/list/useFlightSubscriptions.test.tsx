import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import { makeState } from '#/reducers/stateFixtures';

import { setFlightSubscription } from './setFlightSubscription';
import { useFlightSubscriptions } from './useFlightSubscriptions';

jest.mock('#/config/enablePushNotifications', () => ({
  enablePushNotifications: async () => false,
}));
jest.mock('./setFlightSubscription', () => ({
  isSaved: () => false,
  setFlightSubscription: jest.fn(() => async () => true),
}));

test('where the phone refuses alerts nobody follows a single flight: there are no e-mails about it', async () => {
  const flight = { localId: '1' } as FlightStatusGroup;
  for (const member of [undefined, {}]) {
    const store = createTestStore(makeState({ member }));
    const wrapper = ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    );
    const { result } = renderHook(useFlightSubscriptions, { wrapper });
    const isWaiting = () => store.getState().flightStatus.updatingTripCentralFlightStatus;
    await act(async () => {
      const answer = result.current.handleNotify(flight, true);
      // Nobody presses twice while the phone asks.
      expect(isWaiting()).toBe(true);
      await answer;
    });
    expect(isWaiting()).toBe(false);
    expect(setFlightSubscription).not.toHaveBeenCalled();
  }
});
