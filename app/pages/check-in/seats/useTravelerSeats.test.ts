import { renderHook } from '@testing-library/react-native';

import { makeSeatmap } from '#/components/seat-map/cabinFixtures';
import { money } from '#/models/cart/cartFixtures';
import { makeCart } from '#/models/trips/fixtures';

import { useTravelerSeats } from './useTravelerSeats';

const FLIGHT = 'MEX_MAD';
const legFare = { currencyCode: 'MXN', currencyTotal: 2400 };

const seatmap = makeSeatmap({
  aircraftType: '738',
  sections: { FIRST_CLASS: { 2: 'A' }, PREFERRED: { 8: 'AB' } },
  getSeat: (code, section) =>
    section === 'FIRST_CLASS'
      ? { seatChoiceClass: 'SeatChoiceFareUpgrade', choice: { code, upsell: { legFare } } }
      : { seatChoiceClass: 'SeatChoiceUpsell', choice: { code, currency: money(340) } },
});

const paidSeat = {
  segmentClass: 'PaidSegmentChoice',
  segmentCode: FLIGHT,
  seat: { code: '8A' },
};

const chosenSeat = {
  segmentClass: 'SegmentChoice',
  segmentCode: FLIGHT,
  seatChoiceClass: 'SeatChoiceUpsell',
  seat: { code: '8B', currency: money(340) },
};

test.each<[who: string, record: object, prices: object, before?: object]>([
  ['a traveler in the main cabin', {}, { '2A': 2400, '8A': 340, '8B': 340 }],
  [
    'a traveler who has paid for a seat',
    { segmentChoices: [paidSeat] },
    { '2A': 2400, '8A': 0, '8B': 340 },
  ],
  [
    'a traveler who has paid for a seat and saved another one in the cart',
    { segmentChoices: [chosenSeat] },
    { '2A': 2400, '8A': 0, '8B': 340 },
    { segmentChoices: [paidSeat] },
  ],
  [
    'a traveler with a cabin upgrade',
    { bookingClasses: [{ segmentCode: FLIGHT, bookingClass: 'F' }] },
    { '2A': 0, '8A': 'occupied', '8B': 'occupied' },
  ],
])('%s sees the seat prices that the airline charges', (_name, record, prices, before = record) => {
  const [cart, booked] = [record, before].map((fields) =>
    makeCart([{ firstName: 'Ana', isSelectedToCheckin: true, ...fields }]),
  );
  const selection = {
    seatmap,
    segmentCode: FLIGHT,
    travelerIndexBySeat: {},
    currentTravelerIndex: 0,
    restriction: undefined,
    travelers: cart!.travelerInfo,
  };
  const { result } = renderHook(() => useTravelerSeats(selection, cart!, booked));
  const shownPrices = seatmap.sections.flatMap(({ code, rows }) =>
    rows.flatMap(({ seats }) =>
      seats.map((seat) => {
        const { look, price } = result.current.getSeatState(seat, code);
        return [seat.code, look === 'available' ? (price?.total ?? 0) : look];
      }),
    ),
  );
  expect(Object.fromEntries(shownPrices)).toEqual(prices);
});

test('section prices leave out seats that the traveler may not take', () => {
  const cart = makeCart([{ firstName: 'Emma', isSelectedToCheckin: true }]);
  const exitRow = { seatCharacteristics: ['EXIT_ROW'] };
  const selection = {
    seatmap: makeSeatmap({
      aircraftType: '738',
      sections: { PREFERRED: { 8: 'A' }, EXIT_ROW: { 13: 'A' } },
      getSeat: (code, section) => ({
        seatChoiceClass: 'SeatChoiceUpsell',
        choice: { code, currency: money(340), ...(section === 'EXIT_ROW' && exitRow) },
      }),
    }),
    segmentCode: FLIGHT,
    travelerIndexBySeat: {},
    currentTravelerIndex: 0,
    travelers: cart.travelerInfo,
  };
  const getPricedSections = (restriction?: 'age') => {
    const { result } = renderHook(() => useTravelerSeats({ ...selection, restriction }, cart));
    return [...result.current.sectionPrices.keys()];
  };
  expect([getPricedSections(), getPricedSections('age')]).toEqual([
    ['PREFERRED', 'EXIT_ROW'],
    ['PREFERRED'],
  ]);
});

test('a section price of 0 is shown only for better seats that are free for the traveler', () => {
  const cart = makeCart([{ firstName: 'Ana', isSelectedToCheckin: true }]);
  const selection = {
    seatmap: makeSeatmap({
      aircraftType: '738',
      sections: { PREFERRED: { 8: 'A' }, COACH: { 20: 'A' } },
      getSeat: (code, section) =>
        section === 'PREFERRED'
          ? {
              seatChoiceClass: 'SeatChoiceUpsell',
              choice: { code, type: 'PREFERRED_UPGRADE', currency: money(0) },
            }
          : {},
    }),
    segmentCode: FLIGHT,
    travelerIndexBySeat: {},
    currentTravelerIndex: 0,
    restriction: undefined,
    travelers: cart.travelerInfo,
  };
  const { result } = renderHook(() => useTravelerSeats(selection, cart));
  expect([...result.current.sectionPrices]).toEqual([
    ['PREFERRED', expect.objectContaining({ total: 0 })],
  ]);
});

test('a traveler with a paid seat sees the seats of their companions in gray, with their names', () => {
  const cart = makeCart([
    { firstName: 'Ana', isSelectedToCheckin: true, segmentChoices: [paidSeat] },
    { firstName: 'Luis', isSelectedToCheckin: true, segmentChoices: [chosenSeat] },
  ]);
  const [seatOfAna, seatOfLuis] = seatmap.sections[1]!.rows[0]!.seats;
  const getCompanionState = (currentTravelerIndex: number) => {
    const selection = {
      seatmap,
      segmentCode: FLIGHT,
      travelerIndexBySeat: { '8A': 0, '8B': 1 },
      currentTravelerIndex,
      restriction: undefined,
      travelers: cart.travelerInfo,
    };
    const { result } = renderHook(() => useTravelerSeats(selection, cart));
    return result.current.getSeatState(
      currentTravelerIndex === 0 ? seatOfLuis! : seatOfAna!,
      'PREFERRED',
    );
  };
  expect([getCompanionState(0), getCompanionState(1)]).toEqual([
    expect.objectContaining({ look: 'restricted', name: 'Luis', isLocked: true }),
    expect.objectContaining({ look: 'selected', name: 'Ana', isLocked: true }),
  ]);
});
