import { getTravelersCode } from './cartRecords';
import { getChoices, getCartFlights, type TripCart, getSelectedTravelers } from './tripCart';
import { collection } from './records';
import { ancillaryRecord, getUnpaidAncillaries, upgradeRecord } from './ancillaryRecords';
import { seatRecords } from './seatRecords';
import { travelerRecord } from './travelerRecord';
import type { Ancillary, Traveler } from './types';

interface Tickets {
  /** Keys of the ancillaries, which include the leg and the segment. */
  names: string[];
  extras: object[];
  seats: Map<string, object>;
}

const getAncillaryKey = ({
  type,
  legCode,
  segmentCode,
}: Pick<Ancillary, 'type' | 'legCode' | 'segmentCode'>) => [type, legCode, segmentCode].join(' ');

/** Call this before `applyCartChoices`, which empties the cart. */
export function ticketChoices(cart: TripCart, traveler: Traveler): Tickets {
  const { extras: chosen, seats, upgradedSegments } = getChoices(cart, traveler);
  const extras = [...getUnpaidAncillaries(cart, traveler), ...chosen];
  const emd = `912${traveler.ticketNumber.slice(3)}`;
  const upgrades = getCartFlights(cart)
    .filter(({ code }) => upgradedSegments.has(code))
    .map((flight) => upgradeRecord(cart, flight, 1));
  const items = [
    ...extras.map((extra) => ancillaryRecord(cart, traveler, extra)),
    ...upgrades.map(({ ancillary, quantity, legCode, segmentCode }) => {
      return { ancillary, quantity, legCode, segmentCode };
    }),
  ];
  return {
    names: extras.map(getAncillaryKey),
    extras: items.map((item) => ({ _meta: { class: 'TicketedTravelerAncillary' }, ...item, emd })),
    seats: new Map(
      seatRecords(cart, traveler)
        .filter(({ segmentCode }) => cart.trip.owedExtras || seats.has(segmentCode))
        .map((seat) => [
          seat.segmentCode,
          { ...seat, _meta: { class: 'TicketedSegmentChoice' }, redeemedLQ: undefined, emd },
        ]),
    ),
  };
}

function ticketedTraveler(
  cart: TripCart,
  traveler: Traveler,
  now: number,
  tickets: Tickets | undefined,
) {
  const record = travelerRecord(cart, traveler, now);
  const older = record.ancillaries._collection.filter(
    (item) =>
      item._meta.class === 'PaidTravelerAncillary' &&
      !('type' in item && tickets?.names.includes(getAncillaryKey(item))),
  );
  const seats = record.segmentChoices._collection.map(
    (seat) =>
      tickets?.seats.get(seat.segmentCode) ??
      ('paidSeat' in seat
        ? seat
        : { ...seat, _meta: { class: 'TicketedSegmentChoice' }, seatSelectionFee: undefined }),
  );
  return {
    ...record,
    _meta: { class: 'TicketedTraveler' },
    ancillaries: collection('TicketedTravelerAncillary', [...older, ...(tickets?.extras ?? [])]),
    segmentChoices: collection('TicketedSegmentChoice', seats),
  };
}

interface Order {
  name: 'ManagedTraveler' | 'TicketedTraveler';
  tickets: Map<string, Tickets>;
  now: number;
  meta: object;
}

export const confirmedCart = (cart: TripCart, { name, tickets, now, meta }: Order) => ({
  _meta: meta,
  legCode: cart.legs[0]!.code,
  travelersCode: getTravelersCode(cart.trip.travellers),
  travelerInfo: collection(
    name,
    getSelectedTravelers(cart).map((traveler) =>
      ticketedTraveler(cart, traveler, now, tickets.get(traveler.id)),
    ),
  ),
});
