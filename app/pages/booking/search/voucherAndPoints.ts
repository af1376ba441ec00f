import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

/** What the airline's site takes in place of money, or beside it. */
export interface VoucherAndPoints {
  voucher: boolean;
  points: boolean;
}

/** What a member can spend. Guests have no points. */
export const getPointsBalance = (state: RootState): number | undefined => {
  const member = getMember(state);
  return member ? (member.account.balance ?? 0) : undefined;
};
