import { getLegDetails } from '#/models/booking/legDetails';
import { makeFare, makeLeg } from '#/models/booking/legFixtures';
import { setClock } from '#/platform/clock';

import { getDateTabs } from './dateTabs';
import { findUpsellFare, getMinimumPriceFareForLeg } from './fares';
import { findClosestFare } from './soldOut';

describe('what a card tells of a flight', () => {
  const atTerminals = (arrivalTerminal: string, departureTerminal: string) =>
    getLegDetails(
      makeLeg('GDL 07:00 MEX 08:30 | MEX 10:00 CUN 12:10', { arrivalTerminal, departureTerminal }),
    );

  it('names the terminals of the large airport where they differ', () => {
    expect(atTerminals('1', '2').terminalChange).toEqual(['T1', 'T2']);
    expect(atTerminals('1', '1').terminalChange).toBeNull();
    expect(atTerminals('1', '')).toMatchObject({
      terminalChange: null,
      connectionsCities: [{ city: 'MEX', terminal: '' }],
      departureTerminal: null,
    });
  });

  it('warns of a change of airports', () => {
    const facts = getLegDetails(makeLeg('GDL 07:00 MEX 08:30 | NLU 12:00 CUN 14:10'));
    expect(facts.airportChange).toEqual({ from: 'MEX', to: 'NLU' });
    expect(getLegDetails(makeLeg('GDL 07:00 MEX 08:30')).airportChange).toBeNull();
  });

  it('counts a stop of the same flight, but names no connection', () => {
    const stop = { departureAirportCode: 'MTY', stopDuration: 45 };
    const facts = getLegDetails(
      makeLeg('MEX 07:00 TIJ 12:00', { thruFlightStops: 1, thruFlightStopsSegments: [{}, stop] }),
    );
    expect(facts).toMatchObject({ stops: 1, connectionsCities: [], connectionMinutes: 45 });
  });
});

describe('the days around', () => {
  beforeAll(() => setClock(new Date(2026, 4, 5, 15)));
  afterAll(() => setClock());

  const fares = [makeFare('COACH_EC', 900, 1), makeFare('COACH_CL', 1200, 4)];
  const around = [800, 810, 820, 830, 840, 850, 860].map((total) => ({
    fare: makeFare('COACH_EC', total),
  }));
  const tabs = (search: object) =>
    getDateTabs({
      legIndex: 0,
      departing: '2026-05-06',
      returning: '2026-05-08',
      legs: [makeLeg('MEX 07:00 CUN 09:10', { fares })],
      alternateDates: { collection: [{ collection: around }] } as never,
      withFee: true,
      fareCriteria: { seats: 1, isFlexible: false },
      ...search,
    }).map(({ date, price, disabled }) => [date.slice(-2), price, disabled]);

  it('have their lowest prices, with the airport fee or without', () => {
    expect(tabs({})).toEqual([
      ['05', 820, false],
      ['06', 900, true],
      ['07', 840, false],
    ]);
    expect(
      tabs({ withFee: false, fareCriteria: { seats: 2, isFlexible: false } }).map(
        ([, price]) => price,
      ),
    ).toEqual([720, 1100, 740]);
    expect(tabs({ legs: [], alternateDates: null }).map(([, price]) => price)).toEqual([
      null,
      null,
      null,
    ]);
    // A flexible way out leaves only flexible ways back.
    const fareCriteria = { seats: 1, isFlexible: true };
    expect(tabs({ fareCriteria }).map(([, price]) => price)).toEqual([null, null, null]);
  });

  it.each([
    ['today', { departing: '2026-05-05', alternateDates: null }, [true, false]],
    ['today, while flights leave yesterday elsewhere', { departing: '2026-05-05' }, [false, false]],
    ['the day of the way back', { departing: '2026-05-08' }, [false, true]],
    ['a one-way trip', { returning: null }, [false, false]],
    ['the way back on the same day', { legIndex: 1, departing: '2026-05-08' }, [true, false]],
  ])('keep the trip in order: %s', (_name, search, [before, after]) => {
    const [first, , last] = tabs(search);
    expect([first?.[2], last?.[2]]).toEqual([before, after]);
  });
});

describe('the fares of a flight', () => {
  const alone = { seats: 1, isFlexible: false };
  const sold = { fares: [makeFare('COACH_EC', 900, 0)] };
  const leg = makeLeg('MEX 07:00 CUN 09:10', {
    fares: [
      makeFare('COACH_EC', 900, 1),
      makeFare('COACH_CL', 1200),
      makeFare('COACH_CF', 1300),
      makeFare('FIRST_FL', 4000),
    ],
  });

  it('have a seat for everybody, and follow the wish of the search', () => {
    expect(getMinimumPriceFareForLeg(leg, alone)?.fareType).toBe('COACH_EC');
    expect(getMinimumPriceFareForLeg(leg, { ...alone, seats: 2 })?.fareType).toBe('COACH_CL');
    expect(getMinimumPriceFareForLeg(leg, alone, ['FIRST_FL', 'FIRST_FF'])?.fareType).toBe(
      'FIRST_FL',
    );
    // The card of its family shows the plain form first.
    expect(getMinimumPriceFareForLeg(leg, alone, ['COACH_CF'])?.fareType).toBe('COACH_CF');
    expect(getMinimumPriceFareForLeg(leg, alone, ['COACH_QV'])?.fareType).toBe('COACH_EC');
    expect(getMinimumPriceFareForLeg(leg, { ...alone, isFlexible: true })?.fareType).toBe(
      'COACH_CF',
    );
    expect(getMinimumPriceFareForLeg(makeLeg('MEX 07:00 CUN 09:10', sold), alone)).toBeUndefined();
  });

  it('lead to the next better one while that has seats', () => {
    const offer = (fareType: string, ...others: string[]) => {
      const fares = [fareType, ...others].map((type) => makeFare(type));
      const picked = { leg: makeLeg('MEX 07:00 CUN 09:10', { fares }), legFare: fares[0]! };
      return findUpsellFare(picked, 1)?.fareType;
    };
    expect(offer('COACH_EC', 'COACH_CL')).toBe('COACH_CL');
    expect(offer('COACH_EC', 'COACH_QV')).toBeUndefined();
    expect(offer('FIRST_FF', 'COACH_CL')).toBeUndefined();
    expect(offer('COACH_EC', 'COACH_CL', 'FIRST_PO')).toBeUndefined();
    expect(offer('COACH_EC', 'COACH_CL', 'FIRST_PO', 'FIRST_PF')).toBe('COACH_CL');
    expect(offer('COACH_AF', 'FIRST_PO', 'FIRST_PF')).toBe('FIRST_PF');
  });

  it('that are sold out leave the closest: the same flight, else the one nearest in time', () => {
    const next = makeLeg('MEX 09:00 CUN 11:10', { fares: [makeFare('COACH_CL', 1300)] });
    const later = makeLeg('MEX 21:00 CUN 23:10', { fares: [makeFare('COACH_EC', 800)] });
    const picked = { leg, legFare: makeFare('COACH_EC', 900, 0) };
    expect(findClosestFare([later, next, leg], picked, { ...alone, seats: 2 })).toMatchObject({
      leg,
      legFare: { fareType: 'COACH_CL' },
    });
    const gone = makeLeg('MEX 07:00 CUN 09:10', sold);
    expect(findClosestFare([later, next, gone], picked, alone)?.leg).toBe(next);
    expect(findClosestFare([gone], picked, alone)).toBeUndefined();
  });
});
