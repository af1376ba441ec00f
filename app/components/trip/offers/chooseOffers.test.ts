import { getCobrandedCardsList } from '#/models/profile/cobrandCards';
import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { getCarQuery } from '#/models/trips/getCarQuery';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { setClock } from '#/platform/clock';

import { chooseOffers, type OfferCriteria } from './chooseOffers';
import { findLoungeAccess } from './findLoungeAccess';

setClock('2026-12-22T12:00:00Z');
afterAll(() => setClock());

const countries: Readonly<Record<string, string>> = { MEX: 'MX', TIJ: 'MX', LAX: 'US' };
const airports = Object.assign(new AirportsMapUIModel({}), {
  getAirportCountryByCode: (code: string) => countries[code] ?? '',
});

const createCriteria = (to: string, changes: Partial<OfferCriteria> = {}): OfferCriteria => {
  const legs = [makeLegIn(30, { to }), makeLegIn(90, { from: to, to: 'MEX' })];
  const pnr = makeTrip({ legs });
  const [leg] = pnr.getAllLegs();
  const times = getLegTimeStatusModel(pnr, leg!);
  return { pnr, leg: leg!, times, airports, cards: [], vouchers: 0, ...changes };
};
const cards = (...codes: string[]) => getCobrandedCardsList(codes.map((code) => ({ code })));
const unpaidTrip = makeTrip({ reservationStatus: 'ON_HOLD' });
const manageableLeg = makeLegIn(30, { to: 'LAX', manageStatus: 'OPEN' });
const legBeforeCheckIn = manageableLeg.change({ checkinStatus: 'CLOSED_INTERNATIONAL_WINDOW' });
const car = { image: 'car.png', deepLink: 'https://cars.example/?a=1' };

test.each([
  ['abroad', createCriteria('LAX'), ['QV_PLUS']],
  ['abroad with a voucher', createCriteria('LAX', { vouchers: 1 }), []],
  ['abroad with an Infinite card', createCriteria('LAX', { cards: cards('SEIFNT') }), []],
  ['to the border bridge', createCriteria('TIJ'), ['ZIV']],
  [
    'to the border bridge with a Platinum card',
    createCriteria('TIJ', { cards: cards('SEPLAT') }),
    [],
  ],
  [
    'that is unpaid while check-in is open',
    createCriteria('LAX', { pnr: unpaidTrip, leg: manageableLeg }),
    [],
  ],
  [
    'that is unpaid before check-in opens',
    createCriteria('LAX', { pnr: unpaidTrip, leg: legBeforeCheckIn }),
    ['QV_PLUS'],
  ],
  ['with a car on offer', createCriteria('TIJ', { car }), ['ZIV', 'HERTZ']],
])('a trip %s gets the right offers', (_case, criteria, expected) => {
  expect(chooseOffers(criteria)).toEqual(expected);
});

test.each([
  ['is on standby', makeLegIn(30, { to: 'LAX', standByReservation: true })],
  ['is in the air', makeLegIn(-1, { to: 'TIJ' })],
  ['has missed the check-in', makeLegIn(0.1, { to: 'TIJ', checkinStatus: 'CLOSED' })],
  [
    'checks in with a partner now',
    makeLegIn(20, { to: 'TIJ', checkinStatus: 'CLOSED_GROUND_HANDLING_BY_KL' }),
  ],
  ['flies in the premium cabin', makeLegIn(30, { to: 'LAX', segment: { bookingClass: 'F' } })],
  [
    'has a fare that includes these seats',
    makeLegIn(30, { to: 'LAX', segment: { fareFamily: 'DAZAVI' } }),
  ],
  ['has a canceled flight', makeLegIn(30, { to: 'LAX', segment: { flightStatus: 'CANCELLED' } })],
])('a traveler who %s gets no offers', (_case, leg) => {
  expect(chooseOffers(createCriteria(leg.arrivalAirportCode, { leg }))).toEqual([]);
});

test('finds the first card with lounge access, or else the tier of a member with any card', () => {
  expect(findLoungeAccess(cards('AMXGRN', 'AMXPLT'), 'Clásico')?.cardCode).toBe('AMXPLT');
  expect(findLoungeAccess(cards('AMXGRN'), 'Platino')?.cardCode).toBe('LQ_PLATINUM');
  expect(findLoungeAccess([], 'Titanio')).toBeUndefined();
});

test('requests a car from the landing to the flight home', () => {
  const market = { language: 'es', storefront: 'mx' };
  // Departs at 12:00 local time, lands two hours later, and flies home at 0:00 on the third day.
  expect(getCarQuery(createCriteria('TIJ').pnr, market)).toMatchObject({
    driverAge: 53,
    driverCountryCode: 'mx',
    pickUpDateTime: '2026-12-23T15:00:00Z',
    dropOffDateTime: '2026-12-25T22:00:00Z',
    pickUpLocationCode: 'TIJ',
  });
  expect(getCarQuery(makeTrip(), market)).toBeUndefined();
});
