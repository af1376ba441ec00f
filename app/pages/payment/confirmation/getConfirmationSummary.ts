import { canSubmitCheckin, isManageBooking } from '#/config/flowTypes';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { getTimaticNotOKPassengers, getTimaticOkPassengers } from '#/models/cart/timaticPassengers';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** The check-in continues with another airline of the trip. */
const PARTNER_CHECK_IN_WARNING = '201013';

const INCOMPLETE_TITLES: readonly TranslationKey[] = [
  'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN',
  'NATIVE_CHECKIN_CONFIRMATION_READY_IN_PART',
];

interface Purchase {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
  cart?: CartPNR;
  confirmation: PaymentConfirmation | null;
  userTicketNumber?: string;
}

export interface ConfirmationSummary {
  title: TranslationKey;
  isConfirmed: boolean;
  isSuccessful: boolean;
  hasPayment: boolean;
  hasReceipt: boolean;
  checkedIn: string[];
  notYetCheckedIn: string[];
  refused: string[];
  isFinishedByPartner: boolean;
  hasPasses: boolean;
  /** The ticket whose boarding pass opens first: that of the user, if they have just checked in. */
  firstTicketNumber?: string;
  list?: 'standBy' | 'upgrade';
}

const getWaitingListType = (
  confirmation: PaymentConfirmation | null,
): ConfirmationSummary['list'] => {
  const travelers = confirmation?.cart.travelerInfo ?? [];
  if (travelers.some(({ onStandByList }) => onStandByList === true)) return 'standBy';
  return travelers.some(({ onUpgradeList }) => onUpgradeList === true) ? 'upgrade' : undefined;
};

/**
 * Returns a function that tells whether a traveler is checked in. If the response doesn't say so,
 * everyone counts who took part in this check-in or was checked in before.
 */
const createIsCheckedIn = ({ flowObject, cart, confirmation }: Purchase) => {
  const statuses = new Map<string | undefined, string | boolean | undefined>(
    confirmation?.cart.travelerInfo?.map(({ id, checkinStatus }) => [id, checkinStatus]),
  );
  return (traveler: BookedTraveler): boolean =>
    Boolean(
      statuses.get(traveler.id) ??
      (traveler.checkinStatus ||
        (canSubmitCheckin(flowObject) && cart?.travelerInfo.includes(traveler))),
    );
};

const groupTravelersByResult = (
  purchase: Purchase,
): Pick<ConfirmationSummary, 'checkedIn' | 'notYetCheckedIn' | 'refused' | 'firstTicketNumber'> => {
  const { flowObject, cart, confirmation, userTicketNumber } = purchase;
  if (!cart || isManageBooking(flowObject))
    return { checkedIn: [], notYetCheckedIn: [], refused: [] };
  const isCheckedIn = createIsCheckedIn(purchase);
  const allTravelers = cart.getAllTravelers().toArray();
  const selected = cart.travelerInfo.toArray();
  const left = selected.filter((traveler) => !isCheckedIn(traveler));
  const participants = allTravelers.filter(
    (traveler) => selected.includes(traveler) || isCheckedIn(traveler),
  );
  const others = allTravelers.filter((traveler) => !participants.includes(traveler));
  const tickets = selected.filter(isCheckedIn).map(({ ticketNumber }) => ticketNumber);
  return {
    checkedIn: confirmation ? getTimaticOkPassengers(allTravelers.filter(isCheckedIn)) : [],
    notYetCheckedIn: canSubmitCheckin(flowObject)
      ? [...getTimaticOkPassengers(others), ...getTimaticNotOKPassengers(others)]
      : [],
    // The other flows only sell something, and check no documents.
    refused: canSubmitCheckin(flowObject)
      ? [...getTimaticNotOKPassengers(participants), ...getTimaticOkPassengers(left)]
      : [],
    firstTicketNumber: tickets.find((ticket) => ticket === userTicketNumber) ?? tickets[0],
  };
};

const getTitle = (
  { flowObject, pnr, confirmation }: Purchase,
  {
    checkedIn,
    refused,
    hasReceipt,
    isFinishedByPartner,
  }: Pick<ConfirmationSummary, 'checkedIn' | 'refused' | 'hasReceipt' | 'isFinishedByPartner'>,
): TranslationKey => {
  if (!confirmation) return 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN';
  // Seats and bags can be bought before and after check-in, also for travelers who haven't checked
  // in.
  if (checkedIn.length === 0 || !canSubmitCheckin(flowObject)) {
    if (hasReceipt) return 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE';
    // The trip was paid for elsewhere while the user entered their card.
    if (flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD)
      return 'NATIVE_CHECKIN_CONFIRMATION_PAID_BEFORE';
    return refused.length > 0
      ? 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN'
      : 'NATIVE_CHECKIN_CONFIRMATION_CHANGES_SAVED';
  }
  if (refused.length > 0) return 'NATIVE_CHECKIN_CONFIRMATION_READY_IN_PART';
  // A traveler who waits for a better cabin already has a seat.
  if (getWaitingListType(confirmation) === 'standBy')
    return 'NATIVE_CHECKIN_CONFIRMATION_READY_STANDBY_LIST';
  return pnr?.tsaRequired || isFinishedByPartner
    ? 'NATIVE_CHECKIN_CONFIRMATION_READY_TSA'
    : 'NATIVE_CHECKIN_CONFIRMATION_READY';
};

export const getConfirmationSummary = (purchase: Purchase): ConfirmationSummary => {
  const { flowObject, pnr, confirmation } = purchase;
  const travelers = groupTravelersByResult(purchase);
  const { checkedIn, refused } = travelers;
  const hasPayment = Boolean(confirmation?.paymentSummary?.length);
  // The airline doesn't always say how the order was paid.
  const hasReceipt =
    hasPayment ||
    (confirmation?.cart.currencyTotal.total ?? 0) > 0 ||
    (confirmation?.points.total ?? 0) > 0;
  const isFinishedByPartner =
    canSubmitCheckin(flowObject) &&
    (confirmation?.warnings?.collection ?? []).some(
      ({ code }) => String(code) === PARTNER_CHECK_IN_WARNING,
    );
  const title = getTitle(purchase, { checkedIn, refused, hasReceipt, isFinishedByPartner });
  return {
    title,
    isSuccessful: !INCOMPLETE_TITLES.includes(title),
    isConfirmed: confirmation !== null,
    hasPayment,
    hasReceipt,
    ...travelers,
    isFinishedByPartner,
    hasPasses: checkedIn.length > 0 && !pnr?.tsaRequired,
    list: getWaitingListType(confirmation),
  };
};
