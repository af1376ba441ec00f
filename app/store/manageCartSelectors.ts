import type { CartPNR } from '#/models/cart/CartPNR';
import type { RootState } from '#/store/asyncActions';

type ManageCarts = Pick<RootState, 'manageCarts'>;

/** The manage-booking cart held for a reservation. */
export const getPnrManageCartByPNR = (
  { manageCarts }: ManageCarts,
  pnrCode: string,
): CartPNR | null => manageCarts.pnrs.findLast((held) => held?.pnrCode === pnrCode)?.cart ?? null;

/** The same for callers who count on a cart: its absence is worth a warning. */
export const getMYBPNRCartUIModel = (state: ManageCarts, pnrCode: string): CartPNR | undefined => {
  const cart = getPnrManageCartByPNR(state, pnrCode);
  if (!cart) console.warn('Error on getMYBPNRCartUIModel');
  return cart ?? undefined;
};
