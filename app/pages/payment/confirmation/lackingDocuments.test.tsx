import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import checkinBaggageFlow from '#/flows/checkinBaggageFlow';
import checkinFlow from '#/flows/checkinFlow';
import { CheckInConfirmationUIModel } from '#/models/cart/confirmations';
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

test.each([
  ['read after a check-in', checkinFlow, 'One step left at the counter', 1],
  ['do not read after a purchase', checkinBaggageFlow, 'Your changes are saved', 0],
])(
  'travelers who are all checked in %s that another airline finishes their check-in',
  async (_, flowObject, title, count) => {
    const travelers = [{ firstName: 'Ana', lastName: 'Rivera', checkinStatus: true }];
    const pnr = makeTrip({ travelers });
    const { legCode } = pnr.getAllLegs()[0]!;
    const airports = ['MEX', 'GDL'].map((code) => ({ code, city: code }));
    const state = makeState({ trips: [pnr], airports });
    const cartModel = pnr.getCartForLeg(legCode)!;
    const confirmationModel = new CheckInConfirmationUIModel({
      cart: {},
      leg: {},
      paymentFailed: false,
      warnings: [{ code: '201013' }],
    });
    await renderPage(
      PaymentConfirmation,
      { flowObject, pnrCode: pnr.pnrCode, legCode },
      {
        ...state,
        confirmation: { ...state.confirmation, confirmationModel },
        shoppingCart: { ...state.shoppingCart, cartModel },
      },
    );
    expect(screen.getByText(title)).toBeTruthy();
    expect(screen.queryAllByText(/^Another airline operates/)).toHaveLength(count);
    expect(screen.getByText('View boarding pass')).toBeTruthy();
  },
);
