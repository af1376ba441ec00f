import { getCobrandedCardsList } from '#/models/profile/cobrandCards';
import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { getCarQuery } from '#/models/trips/getCarQuery';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { setClock } from '#/platform/clock';

import { chooseOffers, type OfferCriteria } from './chooseOffers';
import { findLoungeAccess } from './findLoungeAccess';

// Before the tables below are made.
setClock('2026-12-22T12:00:00Z');
afterAll(() => setClock());

const countries: Readonly<Record<string, string>> = { MEX: 'MX', TIJ: 'MX', LAX: 'US' };
const airports = Object.assign(new AirportsMapUIModel({}), {
  getAirportCountryByCode: (code: string) => countries[code] ?? '',
});

const factsOf = (to: string, changes: Partial<OfferCriteria> = {}): OfferCriteria => {
  const legs = [makeLegIn(30, { to }), makeLegIn(90, { from: to, to: 'MEX' })];
  const pnr = makeTrip({ legs });
  const [leg] = pnr.getAllLegs();
  const times = getLegTimeStatusModel(pnr, leg!);
  return { pnr, leg: leg!, times, airports, cards: [], vouchers: 0, ...changes };
};
const cards = (...codes: string[]) => getCobrandedCardsList(codes.map((code) => ({ code })));
const held = makeTrip({ reservationStatus: 'ON_HOLD' });
const managed = makeLegIn(30, { to: 'LAX', manageStatus: 'OPEN' });
const car = { image: 'car.png', deepLink: 'https://cars.example/?a=1' };

test.each([
  ['abroad', factsOf('LAX'), ['QV_PLUS']],
  ['abroad with a voucher', factsOf('LAX', { vouchers: 1 }), []],
  ['abroad with an Infinite card', factsOf('LAX', { cards: cards('SEIFNT') }), []],
  ['to the border bridge', factsOf('TIJ'), ['ZIV']],
  ['there with a Platinum card', factsOf('TIJ', { cards: cards('SEPLAT') }), []],
  ['that is yet to be paid, as check-in is open', factsOf('LAX', { pnr: held }), []],
  ['that is yet to be paid, before', factsOf('LAX', { pnr: held, leg: managed }), ['QV_PLUS']],
  ['with a car on offer', factsOf('TIJ', { car }), ['ZIV', 'HERTZ']],
])('a trip %s is offered what suits it', (_case, facts, expected) => {
  expect(chooseOffers(facts)).toEqual(expected);
});

test.each([
  ['stands by for a seat', makeLegIn(30, { to: 'LAX', standByReservation: true })],
  ['is in the air', makeLegIn(-1, { to: 'TIJ' })],
  ['has come too late for its check-in', makeLegIn(0.1, { to: 'TIJ', checkinStatus: 'CLOSED' })],
  ['flies in front', makeLegIn(30, { to: 'LAX', segment: { bookingClass: 'F' } })],
  [
    'has these seats with the fare',
    makeLegIn(30, { to: 'LAX', segment: { fareFamily: 'DAZAVI' } }),
  ],
  ['has no flight any more', makeLegIn(30, { to: 'LAX', segment: { flightStatus: 'CANCELLED' } })],
])('whoever %s is offered nothing', (_case, leg) => {
  expect(chooseOffers(factsOf(leg.arrivalAirportCode, { leg }))).toEqual([]);
});

test('the first card that opens the lounge tells so, or the tier beside any card', () => {
  expect(findLoungeAccess(cards('AMXGRN', 'AMXPLT'), 'Clásico')?.cardCode).toBe('AMXPLT');
  expect(findLoungeAccess(cards('AMXGRN'), 'Platino')?.cardCode).toBe('LQ_PLATINUM');
  expect(findLoungeAccess([], 'Titanio')).toBeUndefined();
});

test('a car is asked for between landing and the flight home', () => {
  const market = { language: 'es', storefront: 'mx' };
  // Departs at 12:00 local time, lands two hours later, and flies home at 0:00 on the third day.
  expect(getCarQuery(factsOf('TIJ').pnr, market)).toMatchObject({
    driverAge: 53,
    driverCountryCode: 'mx',
    pickUpDateTime: '2026-12-23T15:00:00Z',
    dropOffDateTime: '2026-12-25T22:00:00Z',
    pickUpLocationCode: 'TIJ',
  });
  expect(getCarQuery(makeTrip(), market)).toBeUndefined();
});
