import { getConnectionsCities, getLegDetails } from '#/models/booking/legDetails';
import { makeFare, makeLeg } from '#/models/booking/legFixtures';
import { setClock } from '#/platform/clock';

import { getDateTabs } from './dateTabs';
import { findUpsellFare, getMinimumPriceFareForLeg } from './fares';

describe('the details of a leg', () => {
  const getDetailsWithTerminals = (arrivalTerminal: string, departureTerminal: string) =>
    getLegDetails(
      makeLeg('GDL 07:00 MEX 08:30 | MEX 10:00 CUN 12:10', { arrivalTerminal, departureTerminal }),
    );

  it('name the terminals of Mexico City if they differ', () => {
    expect(getDetailsWithTerminals('1', '2').terminalChange).toEqual(['T1', 'T2']);
    expect(getDetailsWithTerminals('1', '1').terminalChange).toBeNull();
    expect(getDetailsWithTerminals('1', '')).toMatchObject({
      terminalChange: null,
      connectionsCities: [{ city: 'MEX', terminal: '' }],
      departureTerminal: null,
    });
  });

  it('warn of a change of airports', () => {
    const details = getLegDetails(makeLeg('GDL 07:00 MEX 08:30 | NLU 12:00 CUN 14:10'));
    expect(details.airportChange).toEqual({ from: 'MEX', to: 'NLU' });
    expect(getLegDetails(makeLeg('GDL 07:00 MEX 08:30')).airportChange).toBeNull();
  });

  it('count a technical stop, and name its airport on the receipt, but not in the results', () => {
    const stop = { departureAirportCode: 'MTY', stopDuration: 45 };
    const stops = { thruFlightStops: 1, thruFlightStopsSegments: [{}, stop] };
    const leg = makeLeg('MEX 07:00 TIJ 12:00', stops);
    expect(getLegDetails(leg)).toMatchObject({
      stops: 1,
      connectionsCities: [],
      connectionMinutes: 45,
    });
    expect(getConnectionsCities(leg.segments!.collection)).toEqual([
      { city: 'MTY', terminal: null },
    ]);
  });
});

describe('the dates beside the searched one', () => {
  beforeAll(() => setClock(new Date(2026, 4, 5, 15)));
  afterAll(() => setClock());

  const fares = [makeFare('COACH_EC', 900, 1), makeFare('COACH_CL', 1200, 4)];
  const alternateFares = [800, 810, 820, 830, 840, 850, 860].map((total) => ({
    fare: makeFare('COACH_EC', total),
  }));
  const listTabs = (search: object) =>
    getDateTabs({
      legIndex: 0,
      departing: '2026-05-06',
      returning: '2026-05-08',
      legs: [makeLeg('MEX 07:00 CUN 09:10', { fares })],
      alternateDates: { collection: [{ collection: alternateFares }] } as never,
      withFee: true,
      fareCriteria: { seats: 1, isFlexible: false },
      ...search,
    }).map(({ date, price, disabled }) => [date.slice(-2), price, disabled]);

  it('have their lowest prices, with or without the airport fee', () => {
    expect(listTabs({})).toEqual([
      ['05', 820, false],
      ['06', 900, true],
      ['07', 840, false],
    ]);
    expect(
      listTabs({ withFee: false, fareCriteria: { seats: 2, isFlexible: false } }).map(
        ([, price]) => price,
      ),
    ).toEqual([720, 1100, 740]);
    expect(listTabs({ legs: [], alternateDates: null }).map(([, price]) => price)).toEqual([
      null,
      null,
      null,
    ]);
    const fareCriteria = { seats: 1, isFlexible: true };
    expect(listTabs({ fareCriteria }).map(([, price]) => price)).toEqual([null, null, null]);
  });

  it.each([
    ['today', { departing: '2026-05-05', alternateDates: null }, [true, false]],
    [
      'today, while it is still yesterday at the airport',
      { departing: '2026-05-05' },
      [false, false],
    ],
    ['the return date', { departing: '2026-05-08' }, [false, true]],
    ['a one-way trip', { returning: null }, [false, false]],
    ['a return on the same date', { legIndex: 1, departing: '2026-05-08' }, [true, false]],
  ])('are disabled if the trip would be out of order: %s', (_name, search, [before, after]) => {
    const [first, , last] = listTabs(search);
    expect([first?.[2], last?.[2]]).toEqual([before, after]);
  });
});

describe('the fares of a flight', () => {
  const oneTraveler = { seats: 1, isFlexible: false };
  const soldOut = { fares: [makeFare('COACH_EC', 900, 0)] };
  const leg = makeLeg('MEX 07:00 CUN 09:10', {
    fares: [
      makeFare('COACH_EC', 900, 1),
      makeFare('COACH_CL', 1200),
      makeFare('COACH_CF', 1300),
      makeFare('FIRST_FL', 4000),
    ],
  });

  it('the lowest one has a seat for each traveler, and is of the preferred family', () => {
    expect(getMinimumPriceFareForLeg(leg, oneTraveler)?.fareType).toBe('COACH_EC');
    expect(getMinimumPriceFareForLeg(leg, { ...oneTraveler, seats: 2 })?.fareType).toBe('COACH_CL');
    expect(getMinimumPriceFareForLeg(leg, oneTraveler, ['FIRST_FL', 'FIRST_FF'])?.fareType).toBe(
      'FIRST_FL',
    );
    // The card of this family shows the fare without free changes first.
    expect(getMinimumPriceFareForLeg(leg, oneTraveler, ['COACH_CF'])?.fareType).toBe('COACH_CF');
    expect(getMinimumPriceFareForLeg(leg, oneTraveler, ['COACH_QV'])?.fareType).toBe('COACH_EC');
    expect(getMinimumPriceFareForLeg(leg, { ...oneTraveler, isFlexible: true })?.fareType).toBe(
      'COACH_CF',
    );
    expect(
      getMinimumPriceFareForLeg(makeLeg('MEX 07:00 CUN 09:10', soldOut), oneTraveler),
    ).toBeUndefined();
  });

  it('a better one is offered while it has seats', () => {
    const findOffer = (fareType: string, ...others: string[]) => {
      const fares = [fareType, ...others].map((type) => makeFare(type));
      const selectedFare = { leg: makeLeg('MEX 07:00 CUN 09:10', { fares }), legFare: fares[0]! };
      return findUpsellFare(selectedFare, 1)?.fareType;
    };
    expect(findOffer('COACH_EC', 'COACH_CL')).toBe('COACH_CL');
    expect(findOffer('COACH_EC', 'COACH_QV')).toBeUndefined();
    expect(findOffer('FIRST_FF', 'COACH_CL')).toBeUndefined();
    expect(findOffer('COACH_EC', 'COACH_CL', 'FIRST_PO')).toBeUndefined();
    expect(findOffer('COACH_EC', 'COACH_CL', 'FIRST_PO', 'FIRST_PF')).toBe('COACH_CL');
    expect(findOffer('COACH_AF', 'FIRST_PO', 'FIRST_PF')).toBe('FIRST_PF');
  });
});
