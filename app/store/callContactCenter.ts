import { openUrl } from '#/platform/open-url';
import type { AppThunk } from '#/store/asyncActions';

import { getStorefrontData } from './sessionSelectors';

/** Calls the airline's number for the user's market, if there is one. */
export const callContactCenter = (): AppThunk => (_dispatch, getState) => {
  const number = getStorefrontData(getState())?.contactNumber;
  if (number) void openUrl(`tel:${number}`);
};
