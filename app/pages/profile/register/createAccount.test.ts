import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { createAccount } from './createAccount';

test.each([true, false])('reports a new member only when there is one (%s)', async (isSuccess) => {
  const dispatch = jest.fn().mockResolvedValueOnce({ isSuccess });
  const state = { storefront: { storefront: 'mx' }, profile: { error: { msg: 'Refused' } } };
  const problem = await createAccount({})(
    dispatch as AppDispatch,
    () => state as unknown as RootState,
  );
  expect(problem?.text).toBe(isSuccess ? undefined : 'Refused');
  const reports = dispatch.mock.calls.filter(
    ([{ type }]) => type === TrackingActions.trackEventRegisterProfile().type,
  );
  expect(reports).toHaveLength(isSuccess ? 1 : 0);
});
