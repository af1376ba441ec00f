import { checksIn, isManageBooking } from '#/config/flowTypes';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { getTimaticNotOKPassengers, getTimaticOkPassengers } from '#/models/cart/timaticPeople';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** Another airline of the trip finishes the check-in. */
const PARTNER_FINISHES = '201013';

const UNFINISHED: readonly TranslationKey[] = [
  'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN',
  'NATIVE_CHECKIN_CONFIRMATION_READY_IN_PART',
];

interface Purchase {
  flowObject: Flow;
  pnr?: PNRUIModel | null;
  cart?: CartPNR;
  confirmation: PaymentConfirmation | null;
  /** Of whoever holds the phone, as far as the app knows. */
  ownTicket?: string;
}

/** What became of a check-in or a purchase, as it is told. */
export interface Outcome {
  title: TranslationKey;
  isDone: boolean;
  /** What the title tells has worked for everybody. */
  isGood: boolean;
  /** Money was paid. */
  hasPayment: boolean;
  /** Something was bought, for money or points. */
  hasReceipt: boolean;
  /** Who is checked in; empty in manage booking. */
  checkedIn: string[];
  /** Who can still check in: their turn comes later. */
  waiting: string[];
  /** Who wanted to check in, and has to finish at the counter. */
  refused: string[];
  isFinishedByPartner: boolean;
  hasPasses: boolean;
  /** Of who has just checked in, oneself first: that pass is wanted first. */
  firstTicketNumber?: string;
  /** Somebody waits for a seat, or else for one in a better cabin. */
  list?: 'standBy' | 'upgrade';
}

const findList = (confirmation: PaymentConfirmation | null): Outcome['list'] => {
  const people = confirmation?.cart.travelerInfo ?? [];
  if (people.some(({ onStandByList }) => onStandByList === true)) return 'standBy';
  return people.some(({ onUpgradeList }) => onUpgradeList === true) ? 'upgrade' : undefined;
};

/** Whether somebody is checked in. Where the airline does not tell, whoever took part is, or was so before. */
const createCheck = ({ cart, confirmation }: Purchase) => {
  const statuses = new Map<string | undefined, string | boolean | undefined>(
    confirmation?.cart.travelerInfo?.map(({ id, checkinStatus }) => [id, checkinStatus]),
  );
  return (traveler: BookedTraveler): boolean =>
    Boolean(
      statuses.get(traveler.id) ??
      (traveler.checkinStatus || cart?.travelerInfo.includes(traveler)),
    );
};

const listPeople = (
  purchase: Purchase,
): Pick<Outcome, 'checkedIn' | 'waiting' | 'refused' | 'firstTicketNumber'> => {
  const { flowObject, cart, confirmation, ownTicket } = purchase;
  if (!cart || isManageBooking(flowObject)) return { checkedIn: [], waiting: [], refused: [] };
  const isCheckedIn = createCheck(purchase);
  const everybody = cart.getAllTravelers().toArray();
  const selected = cart.travelerInfo.toArray();
  const left = selected.filter((traveler) => !isCheckedIn(traveler));
  const later = everybody.filter(
    (traveler) => !selected.includes(traveler) && !isCheckedIn(traveler),
  );
  const tickets = selected.filter(isCheckedIn).map(({ ticketNumber }) => ticketNumber);
  return {
    checkedIn: confirmation ? getTimaticOkPassengers(everybody.filter(isCheckedIn)) : [],
    waiting: checksIn(flowObject) ? getTimaticOkPassengers(later) : [],
    // The other flows buy something, and ask nobody for papers.
    refused: checksIn(flowObject)
      ? [...getTimaticNotOKPassengers(selected), ...getTimaticOkPassengers(left)]
      : [],
    firstTicketNumber: tickets.find((ticket) => ticket === ownTicket) ?? tickets[0],
  };
};

const titleOf = (
  { flowObject, pnr, confirmation }: Purchase,
  { checkedIn, refused, hasReceipt }: Pick<Outcome, 'checkedIn' | 'refused' | 'hasReceipt'>,
): TranslationKey => {
  if (!confirmation) return 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN';
  // Seats and bags are bought before check-in and after it, also for who has yet to check in.
  if (checkedIn.length === 0 || !checksIn(flowObject)) {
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
  if (findList(confirmation) === 'standBy') return 'NATIVE_CHECKIN_CONFIRMATION_READY_STANDBY_LIST';
  return pnr?.tsaRequired
    ? 'NATIVE_CHECKIN_CONFIRMATION_READY_TSA'
    : 'NATIVE_CHECKIN_CONFIRMATION_READY';
};

export const describeOutcome = (purchase: Purchase): Outcome => {
  const { pnr, confirmation } = purchase;
  const people = listPeople(purchase);
  const { checkedIn, refused } = people;
  const hasPayment = Boolean(confirmation?.paymentSummary?.length);
  const hasReceipt = hasPayment || (confirmation?.points.total ?? 0) > 0;
  const title = titleOf(purchase, { checkedIn, refused, hasReceipt });
  return {
    title,
    isGood: !UNFINISHED.includes(title),
    isDone: confirmation !== null,
    hasPayment,
    hasReceipt,
    ...people,
    isFinishedByPartner: Boolean(
      confirmation?.warnings?.collection.some(({ code }) => String(code) === PARTNER_FINISHES),
    ),
    hasPasses: checkedIn.length > 0 && !pnr?.tsaRequired,
    list: findList(confirmation),
  };
};
