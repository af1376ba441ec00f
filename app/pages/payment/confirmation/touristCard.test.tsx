import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import checkinFlow from '#/flows/checkinFlow';
import { makeCart, makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import PaymentConfirmation from './PaymentConfirmation';

const leg = makeLegIn(10, { from: 'MEX', to: 'HAV' });
const { legCode } = leg;
const pnrCode = 'ABC123';

test.each([
  ['is asked for when a traveler has a foreign passport', ['CU', 'US'], true],
  ['is not asked for when all travelers are Cuban', ['CU'], false],
])('a tourist card for Cuba %s', async (_name, nationalities, isShown) => {
  const travelers = nationalities.map((nationality) => ({
    isSelectedToCheckin: true,
    travelDocument: { nationality },
  }));
  const cartModel = makeCart(travelers, { legCode, toHavana: true });
  const state = makeState({ trips: [makeTrip({ pnrCode, legs: [leg] })] });
  await renderPage(
    PaymentConfirmation,
    { flowObject: checkinFlow, pnrCode, legCode },
    { ...state, shoppingCart: { ...state.shoppingCart, cartModel } },
  );
  const title = screen.queryByText(say.NATIVE_TIMATIC_HAVANA_IMPORTANT_ANNOUNCEMENT);
  expect(title !== null).toBe(isShown);
});
