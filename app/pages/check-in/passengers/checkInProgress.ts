import type { CartPNR } from '#/models/cart/CartPNR';

/** How far the check-in is of the chosen travellers, and of those who have done it before. */
export const getCheckInProgress = (cart: CartPNR) => {
  const selected = cart
    .getAllTravelers()
    .filter(
      ({ isSelectedToCheckin, checkinStatus, onStandByList }) =>
        (isSelectedToCheckin || checkinStatus) && !onStandByList,
    );
  const canCheckIn = selected.some(({ isEligibleToCheckin }) => isEligibleToCheckin);
  return {
    hasSelected: !selected.isEmpty(),
    canCheckIn,
    /** Somebody still has to check in, or nobody can. */
    isPending: !canCheckIn || selected.some(({ checkinStatus }) => !checkinStatus),
  };
};

export const manageBookingProgress: ReturnType<typeof getCheckInProgress> = {
  hasSelected: true,
  canCheckIn: true,
  isPending: true,
};
