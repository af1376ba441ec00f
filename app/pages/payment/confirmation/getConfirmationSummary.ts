import { canSubmitCheckin, isManageBooking } from '#/config/flowTypes';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { getTimaticNotOKPassengers, getTimaticOkPassengers } from '#/models/cart/timaticPassengers';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** Another airline of the trip finishes the check-in. */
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
  /** Of whoever holds the phone, as far as the app knows. */
  userTicketNumber?: string;
}

/** What became of a check-in or a purchase, as it is told. */
export interface ConfirmationSummary {
  title: TranslationKey;
  isConfirmed: boolean;
  /** What the title tells has worked for everybody. */
  isSuccessful: boolean;
  /** Money was paid. */
  hasPayment: boolean;
  /** Something was bought, for money or points. */
  hasReceipt: boolean;
  /** Who is checked in; empty in manage booking. */
  checkedIn: string[];
  /** Who can still check in: their turn comes later. */
  notYetCheckedIn: string[];
  /** Who wanted to check in, and has to finish at the counter. */
  refused: string[];
  isFinishedByPartner: boolean;
  hasPasses: boolean;
  /** Of who has just checked in, oneself first: that pass is wanted first. */
  firstTicketNumber?: string;
  /** Somebody waits for a seat, or else for one in a better cabin. */
  list?: 'standBy' | 'upgrade';
}

const getWaitingListType = (
  confirmation: PaymentConfirmation | null,
): ConfirmationSummary['list'] => {
  const people = confirmation?.cart.travelerInfo ?? [];
  if (people.some(({ onStandByList }) => onStandByList === true)) return 'standBy';
  return people.some(({ onUpgradeList }) => onUpgradeList === true) ? 'upgrade' : undefined;
};

/** Whether somebody is checked in. Where the airline does not tell, whoever took part is, or was so before. */
const createIsCheckedIn = ({ cart, confirmation }: Purchase) => {
  const statuses = new Map<string | undefined, string | boolean | undefined>(
    confirmation?.cart.travelerInfo?.map(({ id, checkinStatus }) => [id, checkinStatus]),
  );
  return (traveler: BookedTraveler): boolean =>
    Boolean(
      statuses.get(traveler.id) ??
      (traveler.checkinStatus || cart?.travelerInfo.includes(traveler)),
    );
};

const groupTravelersByResult = (
  purchase: Purchase,
): Pick<ConfirmationSummary, 'checkedIn' | 'notYetCheckedIn' | 'refused' | 'firstTicketNumber'> => {
  const { flowObject, cart, confirmation, userTicketNumber } = purchase;
  if (!cart || isManageBooking(flowObject))
    return { checkedIn: [], notYetCheckedIn: [], refused: [] };
  const isCheckedIn = createIsCheckedIn(purchase);
  const everybody = cart.getAllTravelers().toArray();
  const selected = cart.travelerInfo.toArray();
  const left = selected.filter((traveler) => !isCheckedIn(traveler));
  const later = everybody.filter(
    (traveler) => !selected.includes(traveler) && !isCheckedIn(traveler),
  );
  const tickets = selected.filter(isCheckedIn).map(({ ticketNumber }) => ticketNumber);
  return {
    checkedIn: confirmation ? getTimaticOkPassengers(everybody.filter(isCheckedIn)) : [],
    notYetCheckedIn: canSubmitCheckin(flowObject) ? getTimaticOkPassengers(later) : [],
    // The other flows buy something, and ask nobody for papers.
    refused: canSubmitCheckin(flowObject)
      ? [...getTimaticNotOKPassengers(selected), ...getTimaticOkPassengers(left)]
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
  }: Pick<ConfirmationSummary, 'checkedIn' | 'refused' | 'hasReceipt'>,
): TranslationKey => {
  if (!confirmation) return 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN';
  // Seats and bags are bought before check-in and after it, also for who has yet to check in.
  if (checkedIn.length === 0 || !canSubmitCheckin(flowObject)) {
    if (hasReceipt) return 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE';
    // Somebody else has paid while the card was being typed.
    if (flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD)
      return 'NATIVE_CHECKIN_CONFIRMATION_PAID_BEFORE';
    return refused.length > 0
      ? 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN'
      : 'NATIVE_CHECKIN_CONFIRMATION_CHANGES_SAVED';
  }
  if (refused.length > 0) return 'NATIVE_CHECKIN_CONFIRMATION_READY_IN_PART';
  // Whoever only waits for a better cabin has a seat.
  if (getWaitingListType(confirmation) === 'standBy')
    return 'NATIVE_CHECKIN_CONFIRMATION_READY_STANDBY_LIST';
  return pnr?.tsaRequired
    ? 'NATIVE_CHECKIN_CONFIRMATION_READY_TSA'
    : 'NATIVE_CHECKIN_CONFIRMATION_READY';
};

export const getConfirmationSummary = (purchase: Purchase): ConfirmationSummary => {
  const { pnr, confirmation } = purchase;
  const people = groupTravelersByResult(purchase);
  const { checkedIn, refused } = people;
  const hasPayment = Boolean(confirmation?.paymentSummary?.length);
  const hasReceipt = hasPayment || (confirmation?.points.total ?? 0) > 0;
  const title = getTitle(purchase, { checkedIn, refused, hasReceipt });
  return {
    title,
    isSuccessful: !INCOMPLETE_TITLES.includes(title),
    isConfirmed: confirmation !== null,
    hasPayment,
    hasReceipt,
    ...people,
    isFinishedByPartner: Boolean(
      confirmation?.warnings?.collection.some(
        ({ code }) => String(code) === PARTNER_CHECK_IN_WARNING,
      ),
    ),
    hasPasses: checkedIn.length > 0 && !pnr?.tsaRequired,
    list: getWaitingListType(confirmation),
  };
};
