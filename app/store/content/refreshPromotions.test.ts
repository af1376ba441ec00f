import { CmsService } from '#/services/CmsService';
import { createAppStore } from '#/store/createAppStore';

import { refreshPromotions } from './refreshPromotions';

test('while promotions are loading, they are requested again only for another market', async () => {
  const fetchPromotions = jest
    .spyOn(CmsService, 'getAppPromotions')
    .mockResolvedValue({ items: [], error_: false });
  const { dispatch } = await createAppStore({ reset: true });
  const first = dispatch(refreshPromotions());
  const { length } = fetchPromotions.mock.calls;
  expect(length).toBeGreaterThan(0);
  await dispatch(refreshPromotions());
  expect(fetchPromotions).toHaveBeenCalledTimes(length);
  dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'us', language: 'es' });
  await Promise.all([first, dispatch(refreshPromotions())]);
  expect(fetchPromotions).toHaveBeenCalledTimes(2 * length);
});
