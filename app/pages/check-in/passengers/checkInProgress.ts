import type { CartPNR } from '#/models/cart/CartPNR';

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
    isPending: !canCheckIn || selected.some(({ checkinStatus }) => !checkinStatus),
  };
};

export const manageBookingProgress: ReturnType<typeof getCheckInProgress> = {
  hasSelected: true,
  canCheckIn: true,
  isPending: true,
};
