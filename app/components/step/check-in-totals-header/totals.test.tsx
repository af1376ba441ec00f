import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

import { NavigationService } from '#/config/NavigationService';
import { colors } from '#/config/theme';
import {
  cartRecord,
  readCart,
  segmentCodeOf,
  travelerRecord,
  upsellSeat,
} from '#/models/cart/cart.fixture';

import CheckinFooter from '../check-in-footer/CheckinFooter';
import CheckInTotalsHeader from './CheckInTotalsHeader';

jest.mock('#/config/NavigationService', () => ({ NavigationService: { showOverlay: jest.fn() } }));

const store = legacy_createStore(() => ({ network: { isConnected: true } }));

const legCode = segmentCodeOf(0);
// Extras for $2,320.65, and a seat for $310.10 that is being chosen.
const cart = readCart(cartRecord([travelerRecord(0, [0])]));
const nonInfantTravelerModelList = cart.travelerInfo;

const showFooter = (props: Partial<ComponentProps<typeof CheckinFooter>>) =>
  render(
    <Provider store={store}>
      <CheckinFooter
        title="Extras"
        amount={50}
        currency="MXN"
        buttonText="Continue"
        onPress={() => undefined}
        {...{ cart, nonInfantTravelerModelList }}
        {...props}
      />
    </Provider>,
  );

test.each<[string, Partial<ComponentProps<typeof CheckinFooter>>, string]>([
  ['the given amount', {}, '$50 MXN'],
  ['extras and seats of a leg', { legCode }, '$2,630.75 MXN'],
  ['extras alone', { legCode, onlyBagsAndExtras: true }, '$2,320.65 MXN'],
  ['the given amount where no manage cart is held', { legCode, cart: null }, '$50 MXN'],
  ['what is held', { legCode, reservationStatus: 'ON_HOLD', totalOnHold: 900 }, '$900 MXN'],
  [
    'the given amount in a locale of its own',
    { legCode, reservationStatus: 'ON_HOLD', customLocaleCurrency: 'de-DE', amount: 1234.5 },
    '$1.234,50 MXN',
  ],
])('the footer shows %s', (_case, props, cost) => {
  showFooter(props);
  expect(screen.getByText(cost)).toBeOnTheScreen();
});

test('points that are missing for the button are red', () => {
  const { unmount } = showFooter({ lqPoints: 1500 });
  expect(screen.getByText(/\+ 1,500/)).toHaveStyle({ color: colors.QV_BRAND_BLUE });
  unmount();
  showFooter({ lqPoints: 1500, buttonIsDisabled: true });
  expect(screen.getByText(/\+ 1,500/)).toHaveStyle({ color: colors.QV_RED });
});

test('the header shows money and points, and opens the summary of the cart', async () => {
  const props = {
    legCode,
    departureAirportCode: 'mex',
    arrivalAirportCode: 'gdl',
    nonInfantTravelerModelList,
  };
  const { rerender } = render(<CheckInTotalsHeader {...props} shoppingCartModel={cart} />);
  expect(screen.getByText('MEX')).toBeOnTheScreen();
  expect(screen.getByText('$2,630.75')).toBeOnTheScreen();
  expect(screen.queryByText('+')).toBeNull();

  const seat = upsellSeat('14A', 310.1, 1500);
  const paidWithPoints = cart.travelerInfo.map((traveler) =>
    traveler.addSegmentChoice(seat, undefined, legCode, true),
  );
  rerender(
    <CheckInTotalsHeader
      {...props}
      shoppingCartModel={cart}
      nonInfantTravelerModelList={paidWithPoints}
      isSelectingSeats
      reservationStatus="ON_HOLD"
      totalOnHold={900}
    />,
  );
  expect(screen.getByText('$900')).toBeOnTheScreen();
  expect(screen.getByText('1,500')).toBeOnTheScreen();

  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(NavigationService.showOverlay).toHaveBeenCalledWith({
    screen: 'SHOPPING_CART',
    passProps: expect.objectContaining({ legCode, shoppingCartModel: cart }),
  });
});
