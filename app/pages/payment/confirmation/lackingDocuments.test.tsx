import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import checkinBaggageFlow from '#/flows/checkinBaggageFlow';
import checkinFlow from '#/flows/checkinFlow';
import { makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import PaymentConfirmation from './PaymentConfirmation';

test.each([
  ['a check-in', checkinFlow],
  ['a purchase', checkinBaggageFlow],
])(
  'after %s, a traveler who gets the pass at the counter and lacks documents is named once',
  async (_what, flowObject) => {
    const lacksVisa = { checkinStatus: true, timaticInfo: { status: 'CONDITIONAL' } };
    const travelers = [{ firstName: 'Ana', lastName: 'Rivera', ...lacksVisa }];
    const pnr = makeTrip({ travelers, tsaRequired: true });
    const { legCode } = pnr.getAllLegs()[0]!;
    const airports = ['MEX', 'GDL'].map((code) => ({ code, city: code }));
    const state = makeState({ trips: [pnr], airports });
    const cartModel = pnr.getCartForLeg(legCode)!;
    await renderPage(
      PaymentConfirmation,
      { flowObject, pnrCode: pnr.pnrCode, legCode },
      { ...state, shoppingCart: { ...state.shoppingCart, cartModel } },
    );
    expect(screen.getAllByText('Ana Rivera')).toHaveLength(1);
  },
);
