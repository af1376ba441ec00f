import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

export interface VoucherAndPoints {
  voucher: boolean;
  points: boolean;
}

export const getPointsBalance = (state: RootState): number | undefined => {
  const member = getMember(state);
  return member ? (member.account.balance ?? 0) : undefined;
};
