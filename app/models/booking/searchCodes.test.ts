import {
  getTravelersCode,
  parseCityPairDateCode,
  parseItinerary,
  parseItineraryCode,
} from './searchCodes';

const out = { departure: 'MEX', arrival: 'CUN', date: '2026-05-01' };
const back = { departure: 'CUN', arrival: 'MEX', date: new Date(2026, 4, 8) };
const VIA_MONTERREY = 'MEX_MTY_QV_123_2026-05-01_0800_MTY_CUN_QV_4567_2026-05-02_1130';

test('formats the travelers and the itinerary of a search as codes', () => {
  expect(getTravelersCode({ ADULT: 2, CHILD: 1, INFANT: 0 })).toBe('A2_C1_I0_PH0_PC0');
  expect(getTravelersCode()).toBe('');
  expect(parseItinerary([out, back])).toBe('MEX_CUN_2026-05-01.CUN_MEX_2026-05-08');
  expect(parseItinerary([out, back], true)).toBe('MEX_CUN.CUN_MEX');
  expect(parseItinerary([{ ...out, date: null }])).toBe('MEX_CUN_0000-00-00');
});

test.each([
  [VIA_MONTERREY, 'MEX_CUN_2026-05-01'],
  [`${VIA_MONTERREY}.CUN_MEX_QV_412_2026-05-08_0700`, 'MEX_CUN_2026-05-01.CUN_MEX_2026-05-08'],
  ['MEX_CUN_Q_123_2026-05-01_0800', null],
  ['MEX_CUN_QV_12345_2026-05-01_0800', null],
  ['MEX_CUN_QV_123_2026-05-01_080', null],
  ['', null],
])('converts the flight code "%s" to the itinerary %s', (code, itinerary) => {
  expect(parseItineraryCode(code)).toBe(itinerary);
});

test('parses the legs of an itinerary, and returns null for any other text', () => {
  expect(parseCityPairDateCode('MEX_CUN_2026-05-01.CUN_MEX_2026-05-08')).toEqual([
    { ...out, date: new Date(2026, 4, 1) },
    back,
  ]);
  expect(parseCityPairDateCode('MEX_CUN')).toEqual([{ ...out, date: null }]);
  const wrong = ['MEX_CUN_2026-05-01.CUN_MEX', 'MEX_CUN,CUN_MEX', 'MEX_CUN.CUN_GDL.GDL_MEX', 'mex'];
  expect(wrong.map((code) => parseCityPairDateCode(code))).toEqual(wrong.map(() => null));
});
