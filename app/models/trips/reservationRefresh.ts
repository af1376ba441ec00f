import { toDate, type DateInput } from '#/config/dates/dateLibrary';
import { getDeviceTime } from '#/platform/clock';

import { hadAllLegsLanded } from './legProgress';
import type { Reservation } from './Reservation';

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

export const getPNRShouldUpdate = (pnr: Reservation): boolean =>
  !hadAllLegsLanded(pnr.getAllLegs());
