import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageForTest';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateForTest';
import {
  addBagNotify,
  getHasSmartNotifySuscription,
  getSmartNotificationConfig,
} from '#/services/api/bagNotifications';

import { useBagNotifications } from './useBagNotifications';

jest.mock('#/services/api/bagNotifications');
jest.mock('#/config/allowPush', () => ({ allowPush: async () => true }));

test.each([true, false])(
  'nobody reads that the news of bags have changed where the airline does not answer (%s)',
  async (isWanted) => {
    jest.mocked(addBagNotify).mockRejectedValue(new Error('No answer'));
    jest.mocked(getHasSmartNotifySuscription).mockRejectedValue(new Error('No answer'));
    const before = { hasSmartNotifySuscription: !isWanted, isSegmentInIatas: true };
    jest.mocked(getSmartNotificationConfig).mockResolvedValue(before);
    const leg = makeLegIn(5);
    const pnr = makeTrip({ legs: [leg] });
    const store = createTestStore(makeState({ trips: [pnr] }));
    const wrapper = ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    );
    const onNews = jest.fn();
    const { result } = renderHook(() => useBagNotifications({ pnr, leg, onNews }), { wrapper });
    await act(async () => {});
    await act(async () => result.current.change(isWanted));
    expect(onNews).toHaveBeenCalledWith(!isWanted);
    expect(result.current.isOn).toBe(!isWanted);
  },
);
