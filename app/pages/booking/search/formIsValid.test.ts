import { ONE_ADULT } from '../shared/openPassengerPicker';
import { formIsValid } from './formIsValid';

test('only a round trip needs a return date', () => {
  const search = {
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    departing: '2027-01-10',
    passengers: ONE_ADULT,
  };
  expect(formIsValid({ ...search, flightType: 'ONE_WAY' })).toBe(true);
  expect(formIsValid({ ...search, flightType: 'ROUND_TRIP' })).toBe(false);
  expect(formIsValid({ ...search, flightType: 'ONE_WAY', destination: '' })).toBe(false);
});
