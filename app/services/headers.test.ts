import {
  getAuthHeaderForFrequentFlyer,
  getAuthHeaderForTicket,
  mergeHeaders,
  toHeaderText,
} from './headers';

it('formats the value that identifies a reservation', () => {
  expect(getAuthHeaderForTicket('ABC123', 'Luna')).toBe('PNR name="Luna",reservation="ABC123"');
  expect(getAuthHeaderForTicket(' ABC123', 'Muñoz"')).toBe('PNR name="Munoz",reservation="ABC123"');
  expect(getAuthHeaderForFrequentFlyer('Luna', 'QV', '7')).toBe(
    'PNR name="Luna",ffp="QV",ffp_number="7"',
  );
});

it.each([
  ['Muñoz', 'Munoz'],
  ['Nguyễn', 'Nguyen'],
  ['Weiß', 'Weiss'],
  ['De la Cruz ', 'De la Cruz'],
  ['X",reservation="Y', 'X,reservation=Y'],
  ['Lu\r\nna', 'Luna'],
  [undefined, ''],
])('removes from %j what a header must not contain', (entry, text) =>
  expect(toHeaderText(entry)).toBe(text),
);

it('merges headers regardless of capitals: later ones win, and undefined ones are omitted', () => {
  expect(
    mergeHeaders({ Authorization: 'a', POS: 'x' }, { authorization: 'b', pos: undefined }),
  ).toEqual({ authorization: 'b', POS: 'x' });
});
