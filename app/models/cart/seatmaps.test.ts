/*
 * Tests seat maps along the whole path from nested API records through the transformer to the
 * models and the seat helpers. Small builders create the seats and maps, and read parses them, so
 * the tests depend on the real parsing. The first group shares two parsed maps: one with two
 * available seats and one whose only seat is unavailable.
 */
import { BaseModel } from '../base/BaseModel';
import { money, getSegmentCode } from './cartFixtures';
import { checkSeatBenefit, hasCurrentTravelerPayedSeat, isSeatNoWindow } from './seatHelpers';
import { BenefitUIModel } from './benefits';
import { SeatmapCollectionUIModel } from './seatmaps';
import { SeatmapCollectionTransformer } from './SeatmapTransformers';
import { BookedSegmentChoiceCollectionUIModel } from './segmentChoiceCollections';

/**
 * The characteristics contain both W and A, so a label also shows that window goes before aisle.
 * Fields in more are spread last and can replace the defaults.
 */
const seat = (code: string, choiceClass: string, more: object = {}, status = 'AVAILABLE') => ({
  code,
  status,
  choice: { _meta: { class: choiceClass }, code, seatCharacteristics: ['W', 'A'], ...more },
});

/**
 * Builds one coach section with a single row. The selection fee of 150 belongs to the map, not to
 * a seat.
 */
const seatmap = (leg: number, seats: object[]) => ({
  status: 'AVAILABLE',
  seatSelectionFee: money(150),
  segment: {
    segmentCode: getSegmentCode(leg),
    marketingFlightCode: '0130',
    operatingFlightCode: '0130',
    aircraftType: '789',
  },
  sections: {
    _collection: [
      { code: 'COACH', rows: { _collection: [{ code: '1', seats: { _collection: seats } }] } },
    ],
  },
});

const read = (...maps: object[]) =>
  new SeatmapCollectionUIModel(
    SeatmapCollectionTransformer.fromAPIModel(new BaseModel({ _collection: maps })),
  );

/**
 * The two seats are priced in different ways: this one by the fee of the map, the next by its own
 * 400 in money or 70 in points.
 */
const plain = seat('1A', 'SeatChoice', { subjectToSeatSelectionFee: true });
const better = seat('1B', 'SeatChoiceUpsell', { type: 'DAZAVI_UPGRADE', currency: money(400, 70) });

describe('a seat map', () => {
  const maps = read(
    seatmap(0, [plain, better]),
    seatmap(1, [seat('2A', 'SeatChoice', {}, 'UNAVAILABLE')]),
  );
  const [free, sold] = maps.getAvailableSeats(getSegmentCode(0), 0);

  it('finds the seats of a leg', () => {
    expect([free!.code, sold!.code]).toEqual(['1A', '1B']);
    // Joining two segment codes gives a leg code that contains both, so both maps are found.
    expect(maps.getSeatmapsByLeg(getSegmentCode(0) + getSegmentCode(1))).toHaveLength(2);
    // The map of this segment exists, but its only seat is unavailable and is filtered out.
    expect(maps.getAvailableSeats([getSegmentCode(1)], 0)).toEqual([]);
    expect(sold!.getSeatLabel()).toBe('QV_PLUS_WINDOW_SEAT');
  });

  it('returns the price of a selected seat in money or in points', () => {
    const { seatSelectionFee } = maps.getSeatmapsByLeg(getSegmentCode(0))[0]!;
    // Books the seat in a new collection for each call, so that no earlier choice affects the
    // prices.
    const getPrices = (...[selectedSeat, withPoints]: [typeof free, boolean]) => {
      const choice = BookedSegmentChoiceCollectionUIModel.create()
        .addSegmentChoice(selectedSeat!, seatSelectionFee, 'S', withPoints)
        .getSegmentChoice('S');
      return [choice?.getUpgradeCurrencyTotal().total, choice?.getUpgradePointsTotal()];
    };
    // The 150 comes from the fee passed in with the seat, as a standard seat has no amount itself.
    expect(getPrices(free, false)).toEqual([150, 0]);
    // Only the chosen unit counts. Paid with money, the seat costs 400 and 0 points; with points,
    // 0 and 70.
    expect(getPrices(sold, false)).toEqual([400, 0]);
    expect(getPrices(sold, true)).toEqual([0, 70]);
  });

  it('counts a seat as paid if it has a price or a selection fee, not if it is free', () => {
    const [map] = read(seatmap(0, [plain, better, seat('1C', 'SeatChoice')])).getSeatmapsByLeg(
      getSegmentCode(0),
    );
    const hasPaid = (code: string) => {
      const paidChoice = { segmentClass: 'PaidSegmentChoice', segmentCode: getSegmentCode(0) };
      // The booked seat has nothing but a code, so its price has to come from the map.
      const segmentChoices = BookedSegmentChoiceCollectionUIModel.create([
        { ...paidChoice, seat: { code } },
      ]);
      return hasCurrentTravelerPayedSeat(code, map!, { segmentChoices });
    };
    // 1A is paid through the selection fee and 1B through its own price. 1C has neither.
    expect(['1A', '1B', '1C'].map(hasPaid)).toEqual([true, true, false]);
  });

  it('offers no seat of an unknown class or price', () => {
    // An upsell without a currency has no price at which it could be sold.
    const unpriced = seat('1D', 'SeatChoiceUpsell');
    const map = seatmap(0, [plain, seat('1C', 'SeatOfTomorrow'), unpriced]);
    // The section's best upgrade gets the same unpriced choice, so reading has to cope with it
    // there too.
    Object.assign(map.sections._collection[0]!, { bestSeatUpgrade: unpriced.choice });
    const seats = read(map);
    const codes = seats.getAvailableSeats(getSegmentCode(0), 0).map(({ code }) => code);
    expect(codes).toEqual(['1A']);
  });
});

it('waives the seat fees that the traveler’s tier includes', () => {
  const feeRequired = { seatSelection: false, daZaviUgrade: false, prefferedUpgrade: true };
  const traveler = { benefit: new BenefitUIModel([{ seatBenefits: { feeRequired } }]) };
  const types = ['DAZAVI_UPGRADE', 'PREFERRED_UPGRADE', 'FIRST_UPGRADE', 'SEAT_SELECTION_FEE', ''];
  const waivedFor = (passenger: Parameters<typeof checkSeatBenefit>[0]) =>
    types.filter((type) => checkSeatBenefit(passenger, type));
  // The two flags set to false waive their fees, while prefferedUpgrade is true and keeps its fee.
  // FIRST_UPGRADE and the empty type are covered by no flag.
  expect(waivedFor(traveler)).toEqual(['DAZAVI_UPGRADE', 'SEAT_SELECTION_FEE']);
  expect(waivedFor({})).toEqual([]);
});

it('finds the rows without a window', () => {
  expect(isSeatNoWindow('AIRCRAFT_787_900', '37K')).toBe(true);
  // Row 30 is listed for the other aircraft type, so the row alone does not decide.
  expect(isSeatNoWindow('AIRCRAFT_787_900', '30K')).toBe(false);
});
