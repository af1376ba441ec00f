import type { CartPNR } from '#/models/cart/CartPNR';
import { canUpgrade } from '#/models/trips/legOptions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { hasPendingOrder } from '#/store/orders/orderSelectors';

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

/** Whether the leg's travellers stand by for a seat. */
export const getIsPNRCodeAndLegCodePassengersWaitingList = (
  state: Trips,
  pnrCode: string,
  legCode: string,
): boolean =>
  getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode)?.standByReservation ?? false;

/** Whether the leg's travellers can still buy a better cabin: not while they may have paid for one. */
export const hasUpgradeOfferByPNRCodeAndLegCode = (
  state: RootState,
  pnrCode: string,
  legCode: string,
): boolean => {
  const reservation = getPNRUIModelByPNRCode(state, pnrCode);
  const leg = reservation?.getLegByCode(legCode);
  return leg ? canUpgrade(reservation!, leg) && !hasPendingOrder(state, pnrCode) : false;
};
