import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { COVER_CODES, type InsuredTraveler, resolveCovers } from '#/models/rules/covers';
import english from '#/static/texts/en';

import { CoverSelection } from './CoverSelection';
import { CoverList } from './CoverList';

const ana = (hasBasic: boolean): InsuredTraveler =>
  resolveCovers({
    travelerIndex: 0,
    name: 'Ana',
    hasBags: true,
    isFlexible: false,
    covers: COVER_CODES.map((code) => ({
      code,
      price: 100,
      isPaid: false,
      isChosen: hasBasic && code === 'QVS',
      isShown: true,
    })),
  });

/** "Damage or loss: up to **$500 USD**", as the table of all covers has it. */
const amountIn = (text: string) => text.split('**')[1]!;

test.each([
  ['alone', false, true, ['NATIVE_PI_II_BENEFIT1_NAT', 'NATIVE_PI_II_BENEFIT2_NAT']],
  ['beside the basic one', true, true, ['NATIVE_PI_PI_BENEFIT1_NAT', 'NATIVE_PI_PI_BENEFIT2_NAT']],
  ['alone abroad', false, false, ['NATIVE_PI_II_BENEFIT1', 'NATIVE_PI_II_BENEFIT2']],
  ['beside it abroad', true, false, ['NATIVE_PI_PI_BENEFIT1', 'NATIVE_PI_PI_BENEFIT2']],
] as const)('a cover %s pays what the table says', async (_how, hasBasic, isDomestic, rows) => {
  await renderPage(CoverSelection, { people: [ana(hasBasic)], isDomestic });
  const told = screen.getAllByText(/overs up to/).map(({ props }) => String(props.children));
  expect(told).toEqual(rows.map((row) => expect.stringContaining(` ${amountIn(english[row])}`)));
});

test('the basic insurance pays a cancellation, too, as the table says', async () => {
  await renderPage(CoverList, { people: [ana(true)], group: 'basic' });
  fireEvent.press(screen.getByRole('link', { name: 'Edit: Basic insurance' }));
  expect(await screen.findByText('Trip cancellation')).toBeVisible();
  expect(english.NATIVE_PI_BI_BENEFIT3).toMatch(/cancellation: up to/);
});
