import { usePayment } from '#/components/payment';
import type { StepControl, StepTrip } from '#/components/step';
import { canSubmitCheckin } from '#/config/flowTypes';
import { ScreenNames } from '#/config/ScreenNames';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';
import { createPayableCart } from '#/store/payment/createPayableCart';

const { MY_TRIPS_CHECK_IN_CHECKOUT: CHECKOUT } = ScreenNames;

export const hasAmountDue = (cart: CartPNR): boolean =>
  cart.getCartTotal() > 0 || cart.getTotalShoppingCartPoints() > 0;

const serializeSeats = (traveler?: BookedTraveler): string =>
  (traveler?.seats() ?? []).map(({ segmentCode, seat }) => `${segmentCode} ${seat?.code}`).join();

/** A free seat or bag is the traveller's own only once it was ordered. */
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
 * The way on from a step that sells something, with the cart as it was saved. The last one leads to the
 * checkout where something is due. Otherwise the order goes out at once, and the confirmation follows.
 */
export const useFinishStep = (step: StepControl, { cart, pnr }: StepTrip) => {
  const { componentId, flowObject, pageName } = step.props;
  const payableOf = (paid: CartPNR) =>
    createPayableCart({
      cart: paid,
      pnrUIModel: pnr,
      isBookingChange: !canSubmitCheckin(flowObject),
    });
  const payment = usePayment(payableOf(cart));
  const isLast = flowObject.getNextPageFlowByPath(pageName)?.path === CHECKOUT;

  const finish = async (saved: CartPNR) => {
    if (Navigation.getTopScreenId() !== componentId) return;
    // Those who wait for a seat are checked in by their flow.
    if (!isLast || hasAmountDue(saved) || flowObject.name === FlowNames.WAITING_LIST)
      return step.next();
    // Some flows change a part of a check-in. Without a change there is nothing to confirm.
    const isOrder =
      step.isManageBooking ||
      flowObject.name === FlowNames.CHECKIN ||
      hasUnorderedChanges(saved, pnr);
    if (!isOrder) return step.exitFlow();
    // The checkout has nothing to ask.
    if (await payment.pay(payableOf(saved)))
      flowObject.next({ props: { ...step.props, pageName: CHECKOUT } });
  };

  return { finish, notices: payment.notices };
};
