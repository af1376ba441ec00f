import { usePayment } from '#/components/payment';
import type { StepControl, StepTrip } from '#/components/step';
import { canSubmitCheckin } from '#/config/flowTypes';
import { ScreenNames } from '#/config/ScreenNames';
import { FlowNames } from '#/flows/FlowNames';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';
import { serializeSeats } from '#/store/cart/seatmapSelectors';
import { createPayableCart } from '#/store/payment/createPayableCart';

const { MY_TRIPS_CHECK_IN_CHECKOUT: CHECKOUT } = ScreenNames;

export const hasAmountDue = (cart: CartPNR): boolean =>
  cart.getCartTotal() > 0 || cart.getTotalShoppingCartPoints() > 0;

/** A free seat or bag belongs to the traveler only after it was ordered. */
const hasUnorderedChanges = (cart: CartPNR, pnr: PNRUIModel): boolean => {
  const travelers = cart.getAllTravelers();
  const booked = pnr.getCartForLeg(cart.legCode ?? '')?.getAllTravelers();
  return (
    getPurchasesInCart(travelers).length > 0 ||
    travelers.some(
      (traveler) =>
        serializeSeats(traveler) !== serializeSeats(booked?.find(({ id }) => id === traveler.id)),
    )
  );
};

/**
 * Returns a function that continues from a step with its saved cart. The last step before the
 * checkout opens that if something is due. Otherwise it sends the order at once, and the
 * confirmation follows.
 */
export const useFinishStep = (step: StepControl, { cart, pnr }: StepTrip) => {
  const { componentId, flowObject, pageName } = step.props;
  const createPayable = (paid: CartPNR) =>
    createPayableCart({
      cart: paid,
      pnrUIModel: pnr,
      isBookingChange: !canSubmitCheckin(flowObject),
    });
  const payment = usePayment(createPayable(cart));
  const isLast = flowObject.getNextPageFlowByPath(pageName)?.path === CHECKOUT;

  const finish = async (saved: CartPNR) => {
    if (Navigation.getTopScreenId() !== componentId) return;
    // The flow of the waiting list checks in its travelers itself.
    if (!isLast || hasAmountDue(saved) || flowObject.name === FlowNames.WAITING_LIST)
      return step.next();
    // Some flows change only a part of a check-in. If nothing has changed, there is nothing to
    // order.
    const isOrder =
      step.isManageBooking ||
      flowObject.name === FlowNames.CHECKIN ||
      hasUnorderedChanges(saved, pnr);
    if (!isOrder) return step.exitFlow();
    if (await payment.pay(createPayable(saved)))
      flowObject.next({ props: { ...step.props, pageName: CHECKOUT } });
  };

  return { finish, notices: payment.notices };
};
