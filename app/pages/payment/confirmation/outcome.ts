import { isManageBooking } from '#/config/flowTypes';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { Flow } from '#/flows/engine/Flow';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { getTimaticNotOKPassengers, getTimaticOkPassengers } from '#/models/cart/timaticPeople';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** Another airline of the trip finishes the check-in. */
const PARTNER_FINISHES = '201013';

interface Purchase {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
  cart?: CartPNR;
  confirmation: PaymentConfirmation | null;
}

/** What became of a check-in or a purchase, as it is told. */
export interface Outcome {
  title: TranslationKey;
  isDone: boolean;
  hasPayment: boolean;
  /** Who is checked in, and who finishes at the counter. Both are empty in manage booking. */
  checkedIn: string[];
  refused: string[];
  isFinishedByPartner: boolean;
  hasPasses: boolean;
  /** Somebody waits for a better cabin. */
  isOnUpgradeList: boolean;
}

const hasSomebodyOnList = (confirmation: PaymentConfirmation | null): boolean =>
  confirmation?.cart.travelerInfo?.some(({ onUpgradeList }) => onUpgradeList === true) ?? false;

const titleOf = ({ flowObject, pnr, confirmation }: Purchase): TranslationKey => {
  if (!confirmation) return 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN';
  if (isManageBooking(flowObject)) return 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE';
  if (hasSomebodyOnList(confirmation)) {
    return 'NATIVE_CHECKIN_CONFIRMATION_READY_STANDBY_LIST';
  }
  return pnr?.tsaRequired
    ? 'NATIVE_CHECKIN_CONFIRMATION_READY_TSA'
    : 'NATIVE_CHECKIN_CONFIRMATION_READY';
};

export const describeOutcome = (purchase: Purchase): Outcome => {
  const { flowObject, pnr, cart, confirmation } = purchase;
  const isCheckIn = !isManageBooking(flowObject);
  const travelers = isCheckIn && cart ? cart.travelerInfo : [];
  const checkedIn = confirmation ? getTimaticOkPassengers(travelers) : [];
  return {
    title: titleOf(purchase),
    isDone: confirmation !== null,
    hasPayment: Boolean(confirmation?.paymentSummary?.length),
    checkedIn,
    refused: getTimaticNotOKPassengers(travelers),
    isFinishedByPartner: Boolean(
      confirmation?.warnings?.collection.some(({ code }) => String(code) === PARTNER_FINISHES),
    ),
    hasPasses: checkedIn.length > 0 && !pnr?.tsaRequired,
    isOnUpgradeList: hasSomebodyOnList(confirmation),
  };
};
