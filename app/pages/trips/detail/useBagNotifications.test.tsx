import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';
import {
  addBagNotify,
  getHasSmartNotifySuscription,
  getSmartNotificationConfig,
} from '#/services/api/bagNotifications';

import { useBagNotifications } from './useBagNotifications';

jest.mock('#/services/api/bagNotifications');
jest.mock('#/config/enablePushNotifications', () => ({
  enablePushNotifications: async () => true,
}));

const renderNotifications = async (leg: BookedLegUIModel, onChange = jest.fn()) => {
  const pnr = makeTrip({ legs: [leg] });
  const store = createTestStore(makeState({ trips: [pnr] }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(() => useBagNotifications({ pnr, leg, onChange }), { wrapper });
  await act(async () => {});
  return result;
};

test('flight notifications do not wait for bag notifications if the trip has none', async () => {
  const result = await renderNotifications(
    makeLegIn(24 * 5, {
      manageStatus: 'OPEN',
      checkinStatus: 'CLOSED_DOMESTIC_WINDOW',
    }),
  );
  expect(result.current).toMatchObject({ hasSwitch: false, isBusy: false });
});

test.each([true, false])(
  'reports the unchanged state of the bag notifications if the server does not respond (%s)',
  async (shouldSubscribe) => {
    jest.mocked(addBagNotify).mockRejectedValue(new Error('No answer'));
    jest.mocked(getHasSmartNotifySuscription).mockRejectedValue(new Error('No answer'));
    const config = { hasSmartNotifySuscription: !shouldSubscribe, isSegmentInIatas: true };
    jest.mocked(getSmartNotificationConfig).mockResolvedValue(config);
    const onChange = jest.fn();
    const result = await renderNotifications(makeLegIn(5), onChange);
    await act(async () => result.current.change(shouldSubscribe));
    expect(onChange).toHaveBeenCalledWith(!shouldSubscribe);
    expect(result.current.isOn).toBe(!shouldSubscribe);
  },
);
