import { flightOf } from '../network/flight';
import { lines } from '../network/routes';
import { seatsOf } from '../seats/cabins';
import { FARES, fareTypesOf } from './fares';

test('a fare with a better seat is sold only where the aircraft has such seats', () => {
  const unkept = lines.flatMap((line) => {
    const has = {
      DAZAVI: seatsOf(line.aircraft, 'QV_PLUS').length > 0,
      ALTIVA: seatsOf(line.aircraft, 'FIRST_CLASS').length > 0,
      CLASSIC: true,
      BASIC: true,
    };
    return fareTypesOf([flightOf(line, '2027-02-08')])
      .filter((fareType) => !has[FARES[fareType].family])
      .map((fareType) => `${line.origin}-${line.destination} ${line.aircraft} ${fareType}`);
  });
  expect(unkept).toEqual([]);
});
