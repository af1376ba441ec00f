import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { COVER_CODES, type InsuredTraveler, resolveCovers } from '#/models/rules/covers';
import english from '#/static/texts/en';

import { CoverSelection } from './CoverSelection';
import { CoverList } from './CoverList';

const createAna = (hasBasic: boolean): InsuredTraveler =>
  resolveCovers({
    travelerIndex: 0,
    name: 'Ana',
    hasBags: true,
    isFlexible: false,
    covers: COVER_CODES.map((code) => ({
      code,
      price: code === 'SXP' ? 210 : 160,
      isPaid: false,
      isSelected: hasBasic && code === 'QVS',
      isShown: true,
    })),
  });

/** The table of all covers has texts such as "Damage or loss: up to **$500 USD**". */
const getAmount = (text: string) => text.split('**')[1]!;

test.each([
  ['alone', false, true, ['NATIVE_PI_II_BENEFIT1_NAT', 'NATIVE_PI_II_BENEFIT2_NAT']],
  ['beside the basic one', true, true, ['NATIVE_PI_PI_BENEFIT1_NAT', 'NATIVE_PI_PI_BENEFIT2_NAT']],
  ['alone abroad', false, false, ['NATIVE_PI_II_BENEFIT1', 'NATIVE_PI_II_BENEFIT2']],
  ['beside it abroad', true, false, ['NATIVE_PI_PI_BENEFIT1', 'NATIVE_PI_PI_BENEFIT2']],
] as const)(
  'a cover %s shows the amount from the table of covers',
  async (_how, hasBasic, isDomestic, rows) => {
    await renderPage(CoverSelection, { travelers: [createAna(hasBasic)], isDomestic });
    const shownTexts = screen
      .getAllByText(/overs up to/)
      .map(({ props }) => String(props.children));
    expect(shownTexts).toEqual([
      'Covers up to 90 days',
      ...rows.map((row) => expect.stringContaining(` ${getAmount(english[row])}`)),
    ]);
  },
);

test('the basic insurance covers a canceled or late flight, as in the table of covers', async () => {
  await renderPage(CoverList, { travelers: [createAna(true)], group: 'basic' });
  fireEvent.press(screen.getByRole('link', { name: 'Edit: Basic insurance' }));
  expect(await screen.findByText('Flight canceled or over 4 hours late')).toBeVisible();
  expect(english.NATIVE_PI_BI_BENEFIT3).toMatch(/^Delay of more than 4 hours, or cancellation/);
});

test('the card of a cover shows the smaller version and its price if only one traveler gets the larger one', async () => {
  const travelers = [createAna(true), { ...createAna(false), travelerIndex: 1 }];
  await renderPage(CoverList, { travelers, group: 'cancellation' });
  expect(screen.getByRole('link', { name: 'Edit: Cancellation' })).toBeVisible();
  expect(screen.getByText('Per person $160 MXN')).toBeVisible();
});
