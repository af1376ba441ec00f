import { isSameName, toTicketName } from './ticketName';

test.each([
  ['Sørensen', 'SORENSEN'],
  ['Łuczak de la Peña', 'LUCZAK DE LA PENA'],
  ['O’Neill-Nguyễn', 'ONEILLNGUYEN'],
  ['Weiß Þórsdóttir Lecœur', 'WEISS THORSDOTTIR LECOEUR'],
])('tickets contain %s as %s, and both count as the same name', (name, written) => {
  expect(toTicketName(name)).toBe(written);
  expect(isSameName(name, written.replaceAll(' ', ''))).toBe(true);
});
