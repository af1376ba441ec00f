import { getTravelersCode, parseItinerary } from './searchCodes';

const out = { departure: 'MEX', arrival: 'CUN', date: '2026-05-01' };
const back = { departure: 'CUN', arrival: 'MEX', date: new Date(2026, 4, 8) };

test('writes who travels, where and when', () => {
  expect(getTravelersCode({ ADULT: 2, CHILD: 1, INFANT: 0 })).toBe('A2_C1_I0_PH0_PC0');
  expect(getTravelersCode()).toBe('');
  expect(parseItinerary([out, back])).toBe('MEX_CUN_2026-05-01.CUN_MEX_2026-05-08');
  expect(parseItinerary([out, back], true)).toBe('MEX_CUN.CUN_MEX');
  expect(parseItinerary([{ ...out, date: null }])).toBe('MEX_CUN_0000-00-00');
});
