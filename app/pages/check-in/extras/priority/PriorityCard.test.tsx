import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import {
  cartRecord,
  product,
  readCart,
  segmentCodeOf,
  travelerRecord,
} from '#/models/cart/cart.fixture';
import { makeLeg, makeTrip } from '#/models/trips/fixtures';

import { PriorityCard } from './PriorityCard';
import { PRI } from './prioritySegments';

test('who has paid for one of two flights does not read that the other one is added', async () => {
  const codes = [segmentCodeOf(0), segmentCodeOf(1)];
  const paid = {
    _meta: { class: 'PaidTravelerAncillary' },
    type: PRI,
    quantity: 1,
    segmentCodeAux: codes[0],
  };
  const currency = { currencyCode: 'MXN', total: 180 };
  await openPage(PriorityCard, {
    cart: readCart(cartRecord([travelerRecord(0, [], { ancillaries: { _collection: [paid] } })])),
    pnr: makeTrip({
      legs: codes.map((segmentCode) =>
        makeLeg({ manageStatus: 'OPEN' }, [
          { segmentCode, operatingCarrier: 'QV', fareFamily: 'CLASSIC' },
        ]),
      ),
    }),
    product: Object.assign(product(PRI, 180), {
      currencyPerSegmentArray: codes.map((segmentCode) => ({ segmentCode, currency })),
    }),
    onSave: () => Promise.resolve(undefined),
  });
  expect(screen.getByText('Take your priority boarding to all your flights')).toBeVisible();
  expect(screen.getByText('Change')).toBeVisible();
  expect(screen.queryByText('Added')).toBeNull();
});
