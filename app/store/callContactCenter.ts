import { openUrl } from '#/platform/open-url';
import type { AppThunk } from '#/store/asyncActions';

import { getStorefrontData } from './sessionSelectors';

export const callContactCenter = (): AppThunk => (_dispatch, getState) => {
  const number = getStorefrontData(getState())?.contactNumber;
  if (number) void openUrl(`tel:${number}`);
};
