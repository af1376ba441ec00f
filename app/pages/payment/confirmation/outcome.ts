import { isManageBooking } from '#/config/flowTypes';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { Flow } from '#/flows/engine/Flow';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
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
  /** Money was paid. */
  hasPayment: boolean;
  /** Something was bought, for money or points. */
  hasReceipt: boolean;
  /** Who is checked in, and who finishes at the counter. Both are empty in manage booking. */
  checkedIn: string[];
  refused: string[];
  /** Nobody is checked in yet, and nothing was bought either. */
  isLeftToCounter: boolean;
  isFinishedByPartner: boolean;
  hasPasses: boolean;
  /** Somebody waits for a better cabin. */
  isOnUpgradeList: boolean;
}

const hasSomebodyOnList = (confirmation: PaymentConfirmation | null): boolean =>
  confirmation?.cart.travelerInfo?.some(({ onUpgradeList }) => onUpgradeList === true) ?? false;

/** Who took part in a check-in, and is checked in as far as the airline tells. */
const findCheckedIn = ({ flowObject, cart, confirmation }: Purchase): BookedTraveler[] => {
  if (!cart || isManageBooking(flowObject)) return [];
  const statuses = new Map<string | undefined, string | boolean | undefined>(
    confirmation?.cart.travelerInfo?.map(({ id, checkinStatus }) => [id, checkinStatus]),
  );
  return cart
    .getAllTravelers()
    .toArray()
    .filter((traveler) => statuses.get(traveler.id) ?? cart.travelerInfo.includes(traveler));
};

const titleOf = (
  { pnr, confirmation }: Purchase,
  { hasReceipt, isCheckIn }: { hasReceipt: boolean; isCheckIn: boolean },
): TranslationKey => {
  if (!confirmation) return 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN';
  if (isCheckIn && hasSomebodyOnList(confirmation)) {
    return 'NATIVE_CHECKIN_CONFIRMATION_READY_STANDBY_LIST';
  }
  if (!isCheckIn) {
    return hasReceipt
      ? 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE'
      : 'NATIVE_CHECKIN_CONFIRMATION_CHANGES_SAVED';
  }
  return pnr?.tsaRequired
    ? 'NATIVE_CHECKIN_CONFIRMATION_READY_TSA'
    : 'NATIVE_CHECKIN_CONFIRMATION_READY';
};

export const describeOutcome = (purchase: Purchase): Outcome => {
  const { flowObject, pnr, cart, confirmation } = purchase;
  const checkedIn = confirmation ? getTimaticOkPassengers(findCheckedIn(purchase)) : [];
  const refused =
    cart && !isManageBooking(flowObject) ? getTimaticNotOKPassengers(cart.travelerInfo) : [];
  const hasPayment = Boolean(confirmation?.paymentSummary?.length);
  const hasReceipt = hasPayment || (confirmation?.cart.pointsTotal ?? 0) > 0;
  // Seats and bags can be bought in a check-in that nobody has finished yet.
  const isCheckIn = checkedIn.length + refused.length > 0;
  const isLeftToCounter = refused.length > 0 && checkedIn.length === 0 && !hasReceipt;
  return {
    title: isLeftToCounter
      ? 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN'
      : titleOf(purchase, { hasReceipt, isCheckIn }),
    isLeftToCounter,
    isDone: confirmation !== null,
    hasPayment,
    hasReceipt,
    checkedIn,
    refused,
    isFinishedByPartner: Boolean(
      confirmation?.warnings?.collection.some(({ code }) => String(code) === PARTNER_FINISHES),
    ),
    hasPasses: checkedIn.length > 0 && !pnr?.tsaRequired,
    isOnUpgradeList: hasSomebodyOnList(confirmation),
  };
};
