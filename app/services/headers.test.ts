import {
  getAuthHeaderForFrequentFlyer,
  getAuthHeaderForTicket,
  mergeHeaders,
  toHeaderText,
} from './headers';

it('writes the reservation texts as the servers read them', () => {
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
])('makes %j fit a header', (entry, text) => expect(toHeaderText(entry)).toBe(text));

it('lets the later header win, whatever its capitals, and drops absent ones', () => {
  expect(
    mergeHeaders({ Authorization: 'a', POS: 'x' }, { authorization: 'b', pos: undefined }),
  ).toEqual({ authorization: 'b', POS: 'x' });
});
