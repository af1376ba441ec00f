import { makeLeg } from '#/models/trips/fixtures';

import { getTerminalChange } from './Connection';
import { toShortName } from './Passengers';

it('returns a terminal change only in Mexico City, and only if both terminals are known', () => {
  const change = (arrivalTerminal: string | null, boardingTerminal: string | null, via = 'MEX') => {
    const [flight, next] = makeLeg({}, [
      { departureAirport: 'BJX', arrivalAirport: via, arrivalTerminal },
      { departureAirport: via, arrivalAirport: 'CUN', boardingTerminal },
    ]).segments;
    return getTerminalChange({ flight: flight!, next: next! });
  };
  expect(change('1', '2')).toEqual({ arrivalTerminal: '1', departureTerminal: '2' });
  for (const result of [change('2', '2'), change(null, '2'), change('1', '2', 'GDL')])
    expect(result).toBeUndefined();
});

it('shortens the last name of a traveler to its initial', () => {
  expect(toShortName({ firstName: 'JUAN PABLO Mr', lastName: 'rivera' })).toBe('Juan Pablo R.');
  expect(toShortName({})).toBe('');
});
