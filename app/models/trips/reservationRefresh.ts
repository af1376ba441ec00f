import { toDate, type DateInput } from '#/config/dates/dateLibrary';
import { getDeviceTime } from '#/platform/clock';

import { hadAllLegsLanded, isFetchedAfterLanding } from './legProgress';
import type { PNRUIModel } from './PNRUIModel';

interface StoredManageCart {
  pnrCode?: string;
  lastUpdateDateCart?: DateInput;
  cart?: { readonly cartExpirationTimeInSeconds?: number | null } | null;
}

export const isExpiredManageCartId = (
  pnrCode: string,
  storedCarts: readonly (StoredManageCart | null | undefined)[] | null | undefined,
): boolean => {
  const entry = storedCarts?.find((stored) => stored?.pnrCode === pnrCode);
  if (!entry?.lastUpdateDateCart) return true;
  const lifetime = entry.cart?.cartExpirationTimeInSeconds ?? 0;
  return getDeviceTime() > toDate(entry.lastUpdateDateCart).add(lifetime, 'second').valueOf();
};

export const getPNRShouldUpdate = (pnr: PNRUIModel): boolean =>
  !hadAllLegsLanded(pnr.getAllLegs()) || !isFetchedAfterLanding(pnr);
