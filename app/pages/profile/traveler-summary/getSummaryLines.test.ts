import { getSummaryLines } from './getSummaryLines';

test('a gender that the app has no word for is shown as it is stored', () => {
  const data = { values: { gender: 'X' }, errors: {}, countries: [] };
  expect(getSummaryLines('personal', data)).toContainEqual(expect.objectContaining({ value: 'X' }));
});
