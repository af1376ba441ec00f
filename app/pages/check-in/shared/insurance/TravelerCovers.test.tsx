import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';

import { TravelerCovers } from './TravelerCovers';

test("the airline's own texts on covers are shown without their markup, and as a whole", async () => {
  const state = makeState();
  const NATIVE = {
    PI_BAGGAGE_INSURANCE: 'Bags **plus** cameras',
    PI_DESC: 'Up to **5,000** dollars',
  };
  const bags = {
    code: 'SDE',
    price: 120,
    isPaid: false,
    isSelected: false,
    isShown: true,
  } as const;
  const ana = { travelerIndex: 0, name: 'Ana', hasBags: true, isFlexible: false, covers: [bags] };
  await renderPage(
    TravelerCovers,
    { insured: ana, isDomestic: false, onChange: jest.fn() },
    { ...state, language: { ...state.language, bundles: { NATIVE } } },
  );
  expect(screen.getByText('Bags plus cameras')).toBeTruthy();
  expect(screen.getByText('Up to 5,000 dollars')).toBeTruthy();
});
