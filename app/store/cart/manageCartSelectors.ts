import type { CartPNR } from '#/models/cart/CartPNR';
import type { RootState } from '#/store/asyncActions';

type ManageCarts = Pick<RootState, 'manageCarts'>;

export const getPnrManageCartByPNR = (
  { manageCarts }: ManageCarts,
  pnrCode: string,
): CartPNR | null => manageCarts.pnrs.findLast((entry) => entry?.pnrCode === pnrCode)?.cart ?? null;

export const getMYBPNRCartUIModel = (state: ManageCarts, pnrCode: string): CartPNR | undefined => {
  const cart = getPnrManageCartByPNR(state, pnrCode);
  if (!cart) console.warn('Error on getMYBPNRCartUIModel');
  return cart ?? undefined;
};
