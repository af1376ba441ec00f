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

test('does not subscribe to a flight if the device rejects notifications, as there are no emails about it', async () => {
  const flight = { localId: '1' } as FlightStatusGroup;
  for (const member of [undefined, {}]) {
    const store = createTestStore(makeState({ member }));
    const wrapper = ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    );
    const { result } = renderHook(useFlightSubscriptions, { wrapper });
    const isWaiting = () => store.getState().flightStatus.updatingTripCentralFlightStatus;
    await act(async () => {
      const pending = result.current.handleNotify(flight, true);
      // The switches are disabled while the permission dialog is open.
      expect(isWaiting()).toBe(true);
      await pending;
    });
    expect(isWaiting()).toBe(false);
    expect(setFlightSubscription).not.toHaveBeenCalled();
  }
});
