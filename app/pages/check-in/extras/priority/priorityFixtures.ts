import { product, getSegmentCode } from '#/models/cart/cartFixtures';
import { makeLeg, makeTrip } from '#/models/trips/fixtures';

import { PRI } from './prioritySegments';

const codes = [getSegmentCode(0), getSegmentCode(1)];
const currency = { currencyCode: 'MXN', total: 180 };

export const trip = makeTrip({
  legs: codes.map((segmentCode) =>
    makeLeg({ manageStatus: 'OPEN' }, [
      { segmentCode, operatingCarrier: 'QV', fareFamily: 'CLASSIC' },
    ]),
  ),
});
export const offer = Object.assign(product(PRI, 180), {
  currencyPerSegmentArray: codes.map((segmentCode) => ({ segmentCode, currency })),
});

export const createPaidPriority = (segmentCodeAux: string) => {
  const paid = { _meta: { class: 'PaidTravelerAncillary' }, type: PRI, quantity: 1 };
  return { ancillaries: { _collection: [{ ...paid, segmentCodeAux }] } };
};
