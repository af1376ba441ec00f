import { buildCabin, getCellOffset, type CabinCell } from './cabin';
import { makeSeatmap, createRows } from './cabinFixtures';

const formatRow = (cells: readonly CabinCell[]): string =>
  cells
    .map((cell) => {
      if (typeof cell !== 'string') return cell.getSeatLetter();
      return { aisle: '|', gap: ' ', blocked: '-' }[cell];
    })
    .join('');

const formatCabinRows = (seatmap: Parameters<typeof buildCabin>[0]) =>
  Object.fromEntries(
    buildCabin(seatmap, 390)!.sections.flatMap(({ rows }) =>
      rows.map(({ row, cells }) => [row.code, formatRow(cells)]),
    ),
  );

test('seats with the same letter form a column, even if a row has fewer seats', () => {
  const wide = makeSeatmap({
    aircraftType: '788',
    sections: {
      FIRST_CLASS: { 1: 'ABDFHJ', 5: 'DF' },
      COACH: { 10: 'ABCDEFGHJ', 22: 'DEF', 34: 'ACDFGJ' },
    },
  });
  expect(formatCabinRows(wide)).toEqual({
    1: 'AB|DF|HJ',
    5: '  |DF|  ',
    10: 'ABC|DEF|GHJ',
    22: '   |DEF|   ',
    34: 'A C|D F|G J',
  });
  const regional = { FIRST_CLASS: { 1: 'CD', 2: 'ACD' }, COACH: { 9: 'ABCD' } };
  expect(formatCabinRows(makeSeatmap({ aircraftType: 'E90', sections: regional }))).toEqual({
    1: ' |CD',
    2: 'A|CD',
    9: 'AB|CD',
  });
});

test('the middle seats of the Altiva Light cabin stay free', () => {
  const sections = { FIRST_CLASS: { 1: 'ACDF' }, COACH: { 20: 'ABCDEF' } };
  const cabin = { aircraftType: 'JC2', sections };
  expect(formatCabinRows(makeSeatmap(cabin))).toMatchObject({ 1: 'AC|DF' });
  const light = makeSeatmap({ ...cabin, segment: { isAltivaLight: true } });
  expect(formatCabinRows(light)).toEqual({ 1: 'A-C|D-F', 20: 'ABC|DEF' });
  const other = { ...cabin, sections: { FIRST_CLASS: { 1: 'ABEF' } } };
  expect(formatCabinRows(makeSeatmap({ ...other, segment: { isAltivaLight: true } }))).toEqual({
    1: 'A-B|E-F',
  });
});

test.each([320, 390])('every row fits into its aircraft in a window %d wide', (width) => {
  for (const [aircraftType, letters] of Object.entries({
    E90: 'ABCD',
    738: 'ABCDEF',
    777: 'ABCDEFGHJK',
  })) {
    const seatmap = makeSeatmap({ aircraftType, sections: { COACH: createRows(10, 10, letters) } });
    const { width: body, sections } = buildCabin(seatmap, width)!;
    const [section] = sections;
    const { cells } = section!.rows[0]!;
    const edge = getCellOffset(section!, cells, cells.length - 1) + section!.seatWidth / 2;
    expect(edge).toBeLessThan(body / 2 - 6);
    expect(body).toBeLessThanOrEqual(width);
    expect(section!.seatWidth).toBeGreaterThanOrEqual(20);
  }
});

test('an aircraft without a drawing has no cabin', () => {
  const sections = { COACH: { 1: 'ABCD' } };
  expect(buildCabin(makeSeatmap({ aircraftType: 'AT7', sections }), 390)).toBeNull();
});
