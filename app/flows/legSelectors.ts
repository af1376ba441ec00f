import type { CartPNR } from '#/models/cart/CartPNR';
import { canUpgrade } from '#/models/trips/legOptions';
import type { RootState } from '#/store/asyncActions';
import { hasPendingOrder } from '#/store/orders/orderSelectors';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

type Trips = Pick<RootState, 'tripsCollection'>;

export const getCartByPNRCodeAndLegCode = (
  { tripsCollection }: Trips,
  pnrCode: string,
  legCode: string,
): CartPNR | undefined =>
  tripsCollection
    .find((trip) => trip?.getByPNRCode(pnrCode))
    ?.getByPNRCode(pnrCode)
    ?.getCartForLeg(legCode);

export const getIsPNRCodeAndLegCodePassengersWaitingList = (
  state: Trips,
  pnrCode: string,
  legCode: string,
): boolean =>
  getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode)?.standByReservation ?? false;

/** False while an order is pending, because the travelers may already have paid for an upgrade. */
export const hasUpgradeOfferByPNRCodeAndLegCode = (
  state: RootState,
  pnrCode: string,
  legCode: string,
): boolean => {
  const reservation = getPNRUIModelByPNRCode(state, pnrCode);
  const leg = reservation?.getLegByCode(legCode);
  if (!reservation || !leg) return false;
  return canUpgrade(reservation, leg) && !hasPendingOrder(state, pnrCode);
};
