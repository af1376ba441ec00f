/*
 * Checks which cart events reach the personalization service, with what quantity and when. A mock
 * stands in for the sending function, and fake timers let the tests step through the pauses
 * between events. The meaning of the quantity differs between the cases: a new total for single
 * items and bags, a change for insurance, and a number of travelers for upgrades.
 */
import { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import {
  getISAncillaryCode,
  sendISBaggageCartEvents,
  sendISCartEvent,
  sendISTravelInsuranceCartEvents,
  sendISUpgradeEvents,
} from './cartEvents';

// The senders of several events use setTimeout even for the first one, so without fake timers
// nothing would have arrived when the tests look.
jest.useFakeTimers();

const product = (type: string) =>
  AncillaryUIModel.create({ type, currency: { base: 100, total: 116 } as never });
const ISFunction = jest.fn();
afterEach(() => ISFunction.mockClear());

/**
 * Reduces each call to its label, item action and quantity. Prices and codes are not compared
 * here.
 */
const sent = () =>
  ISFunction.mock.calls.map(([{ action, extraBody }]) => [
    action,
    extraBody.itemAction,
    extraBody.cart.singleLine.Product.quantity,
  ]);

// The last row has a type outside the groups, which stays as it is.
test.each([
  ['0CJ', 'BAG'],
  ['07X', 'BAG'],
  ['0HT', '0HT'],
  ['SVI', 'PI'],
  ['SEP', 'PI'],
  ['09H', 'UPG'],
  ['0B5', 'SEATS'],
  ['029', '029'],
])('the personalization service gets %s as %s', (type, code) =>
  expect(getISAncillaryCode(type)).toBe(code),
);

// In the third row two travelers lose the item, so 2 + 0 - 2 leaves 0 and the event is a removal.
// In the last row nobody had it or gets it, so nothing is sent.
test.each([
  [0, 2, 0, ['Agregar al Carrito', 'Add To Cart', 2]],
  [3, 0, 1, ['Actualizar el Carrito', 'Update Line Item', 2]],
  [2, 0, 2, ['Remover del Carrito', 'Remove From Cart', 0]],
  [2, 0, 0, ['Actualizar el Carrito', 'Update Line Item', 2]],
  [0, 0, 0, undefined],
])(
  'reports the change when %i travelers have an item, %i get it and %i lose it',
  (previousQuantity, ADD, REMOVE, event) => {
    const ancillaryItem = AncillaryOfferUIModel.create({ ancillary: product('DPM') });
    const travelers = Array.from({ length: 3 }, (_, index) => {
      const traveler = BookingTravelerUIModel.create({ indexId: index });
      // Gives the item to the first travelers only, as many as the row says had it before.
      return index < previousQuantity ? traveler.setTravelerAncillary(product('DPM'), 1) : traveler;
    });
    sendISCartEvent({ travelers, travelerActions: { ADD, REMOVE }, ancillaryItem, ISFunction });
    expect(sent()).toEqual(event ? [event] : []);
  },
);

test('the events of several bags are 1.5 seconds apart, and an unchanged bag sends none', () => {
  const createEntry = (total: number) => ({ total, ancillary: product('0IA') });
  sendISBaggageCartEvents({
    currentAncillaries: { '0IA': createEntry(0), '0CD': createEntry(0), '0CE': createEntry(1) },
    ancillariesToAdd: { '0IA': { total: 1 }, '0CD': { total: 0 }, '0CE': { total: 0 } },
    ISFunction,
  });
  expect(sent()).toEqual([]);
  // The entries are due at 0, 1500 and 3000 ms. The unchanged second bag keeps its place, so at
  // 2999 ms only the first event has arrived.
  jest.advanceTimersByTime(2999);
  expect(sent()).toEqual([['Agregar al Carrito', 'Add To Cart', 1]]);
  jest.advanceTimersByTime(1);
  expect(sent()[1]).toEqual(['Remover del Carrito', 'Remove From Cart', 0]);
});

test('insurance events contain the change of the quantity', () => {
  const cover = (total: number) => ({ total, ancillary: { ancillary: product('QVS') } });
  sendISTravelInsuranceCartEvents({
    currentPassengers: { damageLuggage: cover(0), basicInsurance: cover(2) },
    passengersToAdd: { damageLuggage: { total: 0 }, basicInsurance: { total: 3 } },
    ISFunction,
  });
  // The unchanged insurance is removed before the times are assigned. The other one moves to the
  // first place and is due at 0 ms, with the quantity 3 - 2 = 1.
  jest.advanceTimersByTime(0);
  expect(sent()).toEqual([['Actualizar el Carrito', 'Update Line Item', 1]]);
});

test('upgrade events contain the number of travelers on each flight', () => {
  const upgrade = (...travelerNames: string[]) => ({ ancillary: product('UPG'), travelerNames });
  sendISUpgradeEvents({
    segmentAncillaries: { FIRST: upgrade('Ana', 'Luis', 'Eva'), SECOND: upgrade('Ana') },
    ISFunction,
  });
  jest.advanceTimersByTime(1500);
  // Upgrade events carry no item action, hence undefined.
  expect(sent()).toEqual([
    ['Agregar al Carrito', undefined, 3],
    ['Agregar al Carrito', undefined, 1],
  ]);
});
