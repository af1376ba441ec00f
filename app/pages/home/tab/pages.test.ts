import { getCobrandedCardsList } from '#/models/profile/cobrandCards';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { EXPIRED_HOLD_HOURS } from '#/models/trips/onHold';

import { findInitialPageKey, getHomePages } from './pages';
import { getHomeSlides, getNeighborIndex } from './promotions/slides';

const timeLegs = (...legs: ReturnType<typeof makeLegIn>[]) => {
  const pnr = makeTrip({ legs });
  return legs.map((leg) => ({ pnr, leg, times: getLegTimeStatusModel(pnr, leg) }));
};

test('Home shows promotions first, then trips, then the benefits of cards', () => {
  const legs = timeLegs(makeLegIn(5));
  const cards = getCobrandedCardsList([{ code: 'SEPLAT' }]);
  const kinds = (content: Parameters<typeof getHomePages>[0]) =>
    getHomePages(content).map(({ kind }) => kind);
  expect(kinds({ legs, hasPromotions: true, cards })).toEqual(['promotions', 'trip', 'benefits']);
  expect(kinds({ legs, hasPromotions: false, cards: [] })).toEqual(['trip']);
  expect(kinds({ legs: [], hasPromotions: false, cards: [] })).toEqual(['promotions']);
});

test('Home opens with the next trip, even a canceled one, or else with the last trip', () => {
  const find = (...legs: ReturnType<typeof makeLegIn>[]) => {
    const pages = getHomePages({ legs: timeLegs(...legs), hasPromotions: true, cards: [] });
    const page = pages.find(({ key }) => key === findInitialPageKey(pages));
    return page?.kind === 'trip' ? page.leg : page?.kind;
  };
  const landed = makeLegIn(-3, { to: 'OAX' });
  const canceled = makeLegIn(2, { from: 'OAX', segment: { flightStatus: 'CANCELLED' } });
  expect(find(landed, canceled, makeLegIn(30))).toBe(canceled);
  expect(find(landed)).toBe(landed);
  expect(find()).toBe('promotions');
});

test('Home opens with the paid trip, not with an expired hold for the same flight', () => {
  const leg = makeLegIn(5);
  const toLeg = (pnr: ReturnType<typeof makeTrip>) => ({
    pnr,
    leg,
    times: getLegTimeStatusModel(pnr, leg),
  });
  const paid = makeTrip({ pnrCode: 'PAGADO', legs: [leg] });
  const expired = makeTrip({ pnrCode: 'VENCID', legs: [leg], hoursToExpire: EXPIRED_HOLD_HOURS });
  const open = (...trips: (typeof paid)[]) =>
    findInitialPageKey(getHomePages({ legs: trips.map(toLeg), hasPromotions: true, cards: [] }));
  expect(open(expired, paid)).toMatch(/^PAGADO/);
  expect(open(expired)).toMatch(/^VENCID/);
});

test('personal promotions replace their placeholder, which disappears without them', () => {
  const promotions = [{ Title: 'A' }, { type: 'promotion-flights-is' }, { Title: 'B' }];
  const [a, , b] = promotions;
  const personal = [{ Title: 'X' }] as never[];
  const list = (...[personalPromotions, personalIndex]: [never[], number | null]) =>
    getHomeSlides({ promotions, personal: personalPromotions, personalIndex });
  expect(list([], 1)).toEqual([{ promotion: a }, { promotion: b }]);
  expect(list(personal, 1)).toEqual([{ promotion: a }, { personal }, { promotion: b }]);
  expect(list(personal, -1)).toHaveLength(3);
  expect([
    getNeighborIndex(0, -1, 3),
    getNeighborIndex(2, 1, 3),
    getNeighborIndex(0, 1, 1),
  ]).toEqual([2, 0, 0]);
});
