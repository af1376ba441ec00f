import { BaseModel } from '../base/BaseModel';
import { sumSeatPrices } from './seatPrices';
import { TravelerTransformer } from './travelerTransformers';

const createSeat = (type: string, total: number) => ({
  _meta: { class: 'SegmentChoice' },
  segmentCode: type,
  seat: { _meta: { class: 'SeatChoiceUpsell' }, code: '5A', type, currency: { total } },
});
const createTraveler = (benefit?: object) =>
  TravelerTransformer.fromAPIModel(
    new BaseModel({
      segmentChoices: {
        _collection: [createSeat('DAZAVI_UPGRADE', 690), createSeat('PREFERRED_UPGRADE', 340)],
      },
      benefit,
    }),
  );

test('only the seats that a tier includes are free', () => {
  const feeRequired = { daZaviUgrade: true, prefferedUpgrade: false };
  const gold = { _collection: [{ seatBenefits: { reason: 'GOLD', feeRequired } }] };
  expect(
    [createTraveler(), createTraveler(gold)].map((traveler) => sumSeatPrices([traveler])),
  ).toEqual([1030, 690]);
});
