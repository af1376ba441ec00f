import { useRef } from 'react';

import { usePayment } from '#/components/payment';
import type { StepControl, StepTrip } from '#/components/step';
import { checksIn } from '#/config/flowTypes';
import { ScreenNames } from '#/config/ScreenNames';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';

const isDue = (cart: CartPNR): boolean =>
  cart.getCartTotal() > 0 || cart.getTotalShoppingCartPoints() > 0;

const seatsOf = (traveler?: BookedTraveler): string =>
  (traveler?.seats() ?? []).map(({ segmentCode, seat }) => `${segmentCode} ${seat?.code}`).join();

/** A free seat or bag is the traveller's own only once it was ordered. */
const hasFreeChange = (cart: CartPNR, pnr: PNRUIModel): boolean => {
  const travelers = cart.getAllTravelers();
  const booked = pnr.getCartForLeg(cart.legCode ?? '')?.getAllTravelers();
  return (
    getPurchasesInCart(travelers).length > 0 ||
    travelers.some(
      (traveler) => seatsOf(traveler) !== seatsOf(booked?.find(({ id }) => id === traveler.id)),
    )
  );
};

/**
 * The way on from the extras: to the checkout where something is due. Otherwise the order goes out at
 * once, and the confirmation follows.
 */
export const useFinish = (step: StepControl, { cart, pnr }: StepTrip) => {
  const { componentId, flowObject } = step.props;
  const payment = usePayment({ cart, pnrUIModel: pnr, isChange: !checksIn(flowObject) });
  const isUnsaved = useRef(false);
  const isCheckIn = flowObject.name === FlowNames.CHECKIN;

  const save = async (changed: CartPNR) => {
    const saved = await step.save(changed);
    isUnsaved.current = !saved;
    return saved;
  };

  const goOn = async () => {
    const hasOpenPrice = cart.getAmountDue() !== cart.getCartTotal();
    const held = isUnsaved.current || hasOpenPrice ? await save(cart) : cart;
    if (!held || Navigation.getTopScreenId() !== componentId) return;
    // Those who wait for a seat are checked in by their flow.
    if (isDue(held) || flowObject.name === FlowNames.WAITING_LIST) return step.next();
    // The other flows change a part of a check-in. Without a change there is nothing to confirm.
    const isOrder = step.isManageBooking || isCheckIn || hasFreeChange(held, pnr);
    if (!isOrder) return step.leave();
    if (await payment.pay(held)) {
      // The checkout has nothing to ask.
      const { MY_TRIPS_CHECK_IN_CHECKOUT: pageName } = ScreenNames;
      flowObject.next({ props: { ...step.props, pageName } });
    }
  };

  return {
    save,
    goOn,
    notices: payment.notices,
    /** With nothing to pay, the next press checks everybody in. */
    endsCheckIn: isCheckIn && !isDue(cart) && cart.getAmountDue() === 0,
  };
};
