import { getCobrandedCardsList } from '#/models/profile/cobrandCards';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';

import { findNextLeg, listPages } from './pages';
import { listSlides, step } from './promotions/slides';

test('trips come first, then ideas, then the benefits of cards', () => {
  const leg = makeLegIn(5);
  const pnr = makeTrip({ legs: [leg] });
  const legs = [{ pnr, leg, times: getLegTimeStatusModel(pnr, leg) }];
  const cards = getCobrandedCardsList([{ code: 'SEPLAT' }]);
  const kinds = (content: Parameters<typeof listPages>[0]) =>
    listPages(content).map(({ kind }) => kind);
  expect(kinds({ legs, hasPromotions: true, cards })).toEqual(['trip', 'promotions', 'benefits']);
  expect(kinds({ legs, hasPromotions: false, cards: [] })).toEqual(['trip']);
  expect(kinds({ legs: [], hasPromotions: false, cards: [] })).toEqual(['promotions']);
});

test('who has landed sees the next flight first', () => {
  const pnr = makeTrip({ legs: [makeLegIn(-3, { to: 'OAX' }), makeLegIn(20, { from: 'OAX' })] });
  const legs = pnr
    .getAllLegs()
    .map((leg) => ({ pnr, leg, times: getLegTimeStatusModel(pnr, leg) }));
  const [first] = listPages({ legs, hasPromotions: true, cards: [] });
  expect(first).toMatchObject({ leg: { departureAirportCode: 'OAX' } });
});

test('nobody is wished a good trip on a cancelled flight', () => {
  const cancelled = makeLegIn(2, { segment: { flightStatus: 'CANCELLED' } });
  const find = (...legs: (typeof cancelled)[]) => {
    const pnr = makeTrip({ legs });
    const timed = legs.map((leg) => ({ pnr, leg, times: getLegTimeStatusModel(pnr, leg) }));
    return findNextLeg(listPages({ legs: timed, hasPromotions: true, cards: [] }));
  };
  const next = makeLegIn(30);
  expect(find(cancelled, next)).toBe(next);
  expect(find(cancelled)).toBeUndefined();
});

test('promotions for this person stand in their place, which is left out without them', () => {
  const promotions = [{ Title: 'A' }, { type: 'promotion-flights-is' }, { Title: 'B' }];
  const [a, , b] = promotions;
  const personal = [{ Title: 'X' }] as never[];
  const list = (...[who, personalIndex]: [never[], number | null]) =>
    listSlides({ promotions, personal: who, personalIndex });
  expect(list([], 1)).toEqual([{ promotion: a }, { promotion: b }]);
  expect(list(personal, 1)).toEqual([{ promotion: a }, { personal }, { promotion: b }]);
  expect(list(personal, -1)).toHaveLength(3);
  expect([step(0, -1, 3), step(2, 1, 3), step(0, 1, 1)]).toEqual([2, 0, 0]);
});
