import { getCobrandedCardsList } from '#/models/profile/cobrandCards';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { EXPIRED_HOLD_HOURS } from '#/models/trips/onHold';

import { findInitialPageKey, getHomePages } from './pages';
import { getHomeSlides, step } from './promotions/slides';

const timeLegs = (...legs: ReturnType<typeof makeLegIn>[]) => {
  const pnr = makeTrip({ legs });
  return legs.map((leg) => ({ pnr, leg, times: getLegTimeStatusModel(pnr, leg) }));
};

test('ideas come first, then trips, then the benefits of cards', () => {
  const legs = timeLegs(makeLegIn(5));
  const cards = getCobrandedCardsList([{ code: 'SEPLAT' }]);
  const kinds = (content: Parameters<typeof getHomePages>[0]) =>
    getHomePages(content).map(({ kind }) => kind);
  expect(kinds({ legs, hasPromotions: true, cards })).toEqual(['promotions', 'trip', 'benefits']);
  expect(kinds({ legs, hasPromotions: false, cards: [] })).toEqual(['trip']);
  expect(kinds({ legs: [], hasPromotions: false, cards: [] })).toEqual(['promotions']);
});

test('Home opens with the trip that comes next, a cancelled one too, or else with the last one', () => {
  const find = (...legs: ReturnType<typeof makeLegIn>[]) => {
    const pages = getHomePages({ legs: timeLegs(...legs), hasPromotions: true, cards: [] });
    const page = pages.find(({ key }) => key === findInitialPageKey(pages));
    return page?.kind === 'trip' ? page.leg : page?.kind;
  };
  const landed = makeLegIn(-3, { to: 'OAX' });
  const cancelled = makeLegIn(2, { from: 'OAX', segment: { flightStatus: 'CANCELLED' } });
  expect(find(landed, cancelled, makeLegIn(30))).toBe(cancelled);
  expect(find(landed)).toBe(landed);
  expect(find()).toBe('promotions');
});

test('Home opens with the trip that was booked anew, not with the one that was not paid in time', () => {
  const leg = makeLegIn(5);
  const toLeg = (pnr: ReturnType<typeof makeTrip>) => ({
    pnr,
    leg,
    times: getLegTimeStatusModel(pnr, leg),
  });
  const paid = makeTrip({ pnrCode: 'PAGADO', legs: [leg] });
  const lapsed = makeTrip({ pnrCode: 'VENCID', legs: [leg], hoursToExpire: EXPIRED_HOLD_HOURS });
  const open = (...trips: (typeof paid)[]) =>
    findInitialPageKey(getHomePages({ legs: trips.map(toLeg), hasPromotions: true, cards: [] }));
  expect(open(lapsed, paid)).toMatch(/^PAGADO/);
  expect(open(lapsed)).toMatch(/^VENCID/);
});

test('promotions for this person stand in their place, which is left out without them', () => {
  const promotions = [{ Title: 'A' }, { type: 'promotion-flights-is' }, { Title: 'B' }];
  const [a, , b] = promotions;
  const personal = [{ Title: 'X' }] as never[];
  const list = (...[who, personalIndex]: [never[], number | null]) =>
    getHomeSlides({ promotions, personal: who, personalIndex });
  expect(list([], 1)).toEqual([{ promotion: a }, { promotion: b }]);
  expect(list(personal, 1)).toEqual([{ promotion: a }, { personal }, { promotion: b }]);
  expect(list(personal, -1)).toHaveLength(3);
  expect([step(0, -1, 3), step(2, 1, 3), step(0, 1, 1)]).toEqual([2, 0, 0]);
});
