import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { HoldPaymentNotice } from './HoldPaymentNotice';

test("the airline's own text for a one-way trip can contain the day of return, which is empty", async () => {
  const state = makeState({ airports: ['MEX', 'GDL'].map((code) => ({ code, city: code })) });
  const bundles = { NATIVE: { PAYMENT_ON_HOLD_OW: 'You are paying for a trip**{varFourText}**.' } };
  await renderPage(
    HoldPaymentNotice,
    { pnr: makeTrip() },
    { ...state, language: { ...state.language, bundles } },
  );
  expect(screen.getByText('You are paying for a trip.')).toBeTruthy();
});
