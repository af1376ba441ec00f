import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeSeatmap } from '#/components/seat-map/cabinFixtures';
import { SeatUIModel } from '#/models/cart/seatmaps';

import { SeatmapFareUpgrade } from './SeatmapFareUpgrade';

const createPremiumSeat = (currencyCode: string) => {
  const currency = { total: 1500.35, currencyCode };
  const legFare = { currencyCode, currencyTotal: currency.total, estimate: { currency } };
  return new SeatUIModel({
    code: '2A',
    seatChoiceClass: 'SeatChoiceFareUpgrade',
    choice: { code: '2A', upsell: { legFare } },
  });
};

test.each([
  ['three travelers', 3, 'MXN', ['$1,500.35 MXN', '$4,501.05 MXN']],
  ['one traveler', 1, 'MXN', ['$1,500.35 MXN']],
  ['another currency', 2, 'USD', ['$1,500.35', '$3,000.70']],
])(
  'the fare upgrade of a premium seat shows its cabin, route and price for %s',
  async (_name, totalTravelers, currency, prices) => {
    const segment = { isAltivaLight: true };
    await renderPage(SeatmapFareUpgrade, {
      seatModel: createPremiumSeat(currency),
      seatmapModel: makeSeatmap({ aircraftType: 'JC2', sections: {}, segment }),
      route: 'MEX → CUN',
      totalTravelers,
      onConfirm: jest.fn(),
      onCancel: jest.fn(),
    });
    expect(screen.getByRole('heading', { name: /^Travel in Altiva Light/ })).toBeOnTheScreen();
    expect(screen.getAllByText(/MEX → CUN/)[0]).toBeOnTheScreen();
    expect(screen.getAllByText(/^\$/).map(({ props }) => props.children)).toEqual(prices);
  },
);
