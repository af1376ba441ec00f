import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

/** The airline's site takes a voucher, or points, in place of money. */
export type WayToPay = 'money' | 'voucher' | 'points';

/** What a member can spend. Guests have no points. */
export const getPoints = (state: RootState): number | undefined => {
  const member = getMember(state);
  return member ? (member.account.balance ?? 0) : undefined;
};
