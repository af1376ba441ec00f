import { setClock } from '#/platform/clock';

import { BookedLegUIModel } from './BookedLegUIModel';
import { makeLeg } from './fixtures';
import { getRerouteLink } from './rerouteLink';

afterEach(() => setClock());

const toMexico = { departureAirport: 'GDL', arrivalAirport: 'MEX', arrivalTerminal: '1' };
const fromMexico = {
  departureAirport: 'MEX',
  arrivalAirport: 'CUN',
  segmentCode: 'MEX_CUN_QV_2026-12-24_1200',
};

test.each([
  ['2', 95, ['T1', 'T2']],
  ['1', 95, undefined],
  ['2', 0, undefined],
])('a connection to terminal %s with a layover of %s minutes', (boardingTerminal, wait, change) => {
  const leg = makeLeg({}, [
    { ...toMexico, layoverToNextSegmentsInMinutes: wait },
    { ...fromMexico, boardingTerminal },
  ]);
  expect(leg.getTerminalChangeAndLayoverTime()?.terminalChange).toEqual(change);
  expect(leg.getConnectionsCities()).toEqual([{ city: 'MEX', terminal: boardingTerminal }]);
  expect(makeLeg().getConnectionsCities()).toEqual([]);
});

test.each([
  ['as planned', {}, {}, 95],
  ['after a late flight', { estimatedArrivalTime: '2026-12-24T11:25:00' }, {}, 15],
  [
    'where both are late',
    { estimatedArrivalTime: '2026-12-24T11:25:00' },
    { estimatedDepartureTime: '2026-12-24T12:30:00' },
    65,
  ],
])('returns the layover of a connection %s', (_, flight, next, layoverTime) => {
  const arrivalDateTime = '2026-12-24T10:05:00';
  const leg = makeLeg({}, [
    { ...toMexico, arrivalDateTime, layoverToNextSegmentsInMinutes: 95, ...flight },
    { ...fromMexico, departureDateTime: '2026-12-24T11:40:00', boardingTerminal: '2', ...next },
  ]);
  expect(leg.getTerminalChangeAndLayoverTime()?.layoverTime).toBe(layoverTime);
});

test('lists a stop without a change of aircraft among the connections of a longer leg', () => {
  const stops = [
    { departureAirportCode: 'GDL' },
    { departureAirportCode: 'MEX', boardingTerminal: '2' },
  ];
  const leg = makeLeg({}, [{ thruFlightStops: true, thruFlightStopsSegments: stops }, fromMexico]);
  expect(leg.getConnectionsCities()).toEqual([
    { city: 'MEX', terminal: '2' },
    { city: 'MEX', terminal: null },
  ]);
});

test('keeps its local times when it is stored and restored', () => {
  const leg = makeLeg({ standByReservation: true }, [{ flightDurationInMinutes: 90 }]);
  const restored = new BookedLegUIModel(JSON.parse(JSON.stringify(leg)));
  expect(restored.departureDateTime?.format('YYYY-MM-DD HH:mm')).toBe('2026-12-24 08:30');
  expect(restored.segments[0]!.flightDurationInMinutes?.asMinutes()).toBe(90);
  expect(restored.segments[0]!.departureDateTimeWithoutTimeZone).toBe('2026-12-24T08:30:00');
  expect(JSON.stringify(restored)).toBe(JSON.stringify(leg));
});

test('has flown once its local arrival time has passed', () => {
  setClock('2026-12-24T15:59:00Z');
  expect(makeLeg().isLegFlown).toBe(false);
  setClock('2026-12-24T16:00:00Z');
  expect(makeLeg().isLegFlown).toBe(true);
});

test('changes a copy and leaves the leg as it was', () => {
  const leg = makeLeg({ manageStatus: 'OPEN' });
  const closed = leg.change({ manageStatus: 'CLOSED' });
  expect([leg.manageStatus, closed.manageStatus]).toEqual(['OPEN', 'CLOSED']);
  expect(closed.segments).toEqual(leg.segments);
});

test.each([
  ['manage booking before check-in opens', { checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }, false],
  ['check-in once that is open, even if it can still be managed', {}, true],
  ['manage booking while standby travelers have to wait', { closedForEarlyChk: true }, false],
])('is served by %s', (_api, status, isServedByCheckIn) => {
  const leg = makeLeg({ manageStatus: 'OPEN', ...status });
  expect(leg.shouldCallApiCKI).toBe(isServedByCheckIn);
});

describe('the web check-in of a partner', () => {
  const link = (checkinStatus: string, query: object = {}) =>
    getRerouteLink({
      leg: makeLeg({ checkinStatus }, [{ operatingCarrier: 'KL', operatingFlightCode: '686' }]),
      language: 'es',
      storefront: 'mx',
      pnrCode: 'AB&1',
      ...query,
    });

  test('opens with the escaped reservation code', () => {
    expect(link('CLOSED_GROUND_HANDLING_BY_DL')).toMatch(
      /departureAirport=MEX&.*&lang=es_ES&confirmationNumber=AB%261&/,
    );
    expect(link('CLOSED_GROUND_HANDLING_BY_KL')).toMatch(
      /\/mx\/es\/identify\?.*identificationValue=AB%261&flightNumber=KL686$/,
    );
    expect(link('CLOSED_NOT_OPERATED_BY_QV', { isExternalOperator: true })).toContain('klm.com');
  });

  test('falls back to the page about partner airlines', () => {
    expect(link('CLOSED_NOT_OPERATED_BY_QV')).toMatch(
      /\/es-mx\/vuela-con-nosotros\/otras-alianzas$/,
    );
  });
});
