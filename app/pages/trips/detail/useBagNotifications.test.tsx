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

test('the news of the flight wait for those of bags only where there are any', async () => {
  const result = await renderNotifications(makeLegIn(24 * 5, { manageStatus: 'OPEN' }));
  expect(result.current).toMatchObject({ hasSwitch: false, isBusy: false });
});

test.each([true, false])(
  'nobody reads that the news of bags have changed where the airline does not answer (%s)',
  async (isWanted) => {
    jest.mocked(addBagNotify).mockRejectedValue(new Error('No answer'));
    jest.mocked(getHasSmartNotifySuscription).mockRejectedValue(new Error('No answer'));
    const before = { hasSmartNotifySuscription: !isWanted, isSegmentInIatas: true };
    jest.mocked(getSmartNotificationConfig).mockResolvedValue(before);
    const onNews = jest.fn();
    const result = await renderNotifications(makeLegIn(5), onNews);
    await act(async () => result.current.change(isWanted));
    expect(onNews).toHaveBeenCalledWith(!isWanted);
    expect(result.current.isOn).toBe(!isWanted);
  },
);
