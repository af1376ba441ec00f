import { BaseModel } from '../base/BaseModel';
import { sumSeatPrices } from './seatPrices';
import { TravelerTransformer } from './travelerTransformers';

const seatOf = (type: string, total: number) => ({
  _meta: { class: 'SegmentChoice' },
  segmentCode: type,
  seat: { _meta: { class: 'SeatChoiceUpsell' }, code: '5A', type, currency: { total } },
});
const travelerWith = (benefit?: object) =>
  TravelerTransformer.fromAPIModel(
    new BaseModel({
      segmentChoices: {
        _collection: [seatOf('DAZAVI_UPGRADE', 690), seatOf('PREFERRED_UPGRADE', 340)],
      },
      benefit,
    }),
  );

test('a tier takes the price off the seats that it gives, and off no others', () => {
  const feeRequired = { daZaviUgrade: true, prefferedUpgrade: false };
  const gold = { _collection: [{ seatBenefits: { reason: 'GOLD', feeRequired } }] };
  expect([travelerWith(), travelerWith(gold)].map((one) => sumSeatPrices([one]))).toEqual([
    1030, 690,
  ]);
});
