import { CmsService } from '#/services/CmsService';

import { createAppStore } from './createAppStore';
import { refreshPromotions } from './refreshPromotions';

test('promotions on their way are asked for again only for another market', async () => {
  const read = jest
    .spyOn(CmsService, 'getAppPromotions')
    .mockResolvedValue({ items: [], error_: false });
  const { dispatch } = await createAppStore(true);
  const first = dispatch(refreshPromotions());
  const { length } = read.mock.calls;
  expect(length).toBeGreaterThan(0);
  await dispatch(refreshPromotions());
  expect(read).toHaveBeenCalledTimes(length);
  dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'cl', language: 'es' });
  await Promise.all([first, dispatch(refreshPromotions())]);
  expect(read).toHaveBeenCalledTimes(2 * length);
});
