import { makeLeg } from '#/models/trips/fixtures';

import { getTerminalChange } from './Connection';
import { toShortName } from './Passengers';

it('returns a terminal change only in Mexico City, and only if both terminals are known', () => {
  const change = (
    arrivalTerminal: string | null,
    boardingTerminal: string | null,
    { via = 'MEX', departureTerminalFull = 'N/A' } = {},
  ) => {
    const [flight, next] = makeLeg({}, [
      { departureAirport: 'BJX', arrivalAirport: via, arrivalTerminal },
      { departureAirport: via, arrivalAirport: 'CUN', boardingTerminal, departureTerminalFull },
    ]).segments;
    return getTerminalChange({ flight: flight!, next: next! });
  };
  const planned = { departureTerminalFull: 'Terminal 2' };
  for (const result of [change('1', '2'), change('1', null, planned)])
    expect(result).toEqual({ arrivalTerminal: '1', departureTerminal: '2' });
  for (const result of [
    change('2', '2'),
    change('2', null, planned),
    change(null, '2'),
    change('1', null),
    change('1', '2', { via: 'GDL' }),
  ])
    expect(result).toBeUndefined();
});

it('shortens the last name of a traveler to its initial', () => {
  expect(toShortName({ firstName: 'JUAN PABLO Mr', lastName: 'rivera' })).toBe('Juan Pablo R.');
  expect(toShortName({})).toBe('');
});
