import {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
  BaggageAncillaryOfferUIModel,
  SeatUpgradeAncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { describeBookingOffers } from '#/reducers/bookingAncillaries';
import { initialBookingState } from '#/reducers/bookingState';

import { getBookingAncillariesToShow } from './bookingSelectors';

const offer = (type: string) =>
  AncillaryOfferUIModel.create({ ancillary: AncillaryUIModel.create({ type }) });

test('an extra has a box when the content service wants it there, or when it always has one', () => {
  const text = (type: string, quickAdd: string) => ({ ancillary: { type, quickAdd } });
  const cmsAncillaries = {
    ancillaries: [
      text('CO2', 'true'),
      text('QVK', 'false'),
      text('029', 'false'),
      text('PRI', 'false'),
      text('MSB', 'false'),
      text('DAZAVI_UPGRADE', 'false'),
    ],
  };
  const offers = new AncillaryOfferCollectionUIModel({
    collection: [
      BaggageAncillaryOfferUIModel.create({}),
      ...['PRI', 'QVK', 'DPM', '029', 'CO2'].map(offer),
      SeatUpgradeAncillaryOfferUIModel.create({ type: 'DAZAVI_UPGRADE' }),
    ],
  });
  const booking = {
    ...initialBookingState,
    bookingShoppingCart: BookingShoppingCartUIModel.create({}),
    ancillaries: describeBookingOffers(offers, cmsAncillaries),
    cmsAncillaries,
  };
  const typesOf = (state: typeof booking) =>
    getBookingAncillariesToShow({ booking: state }).map(({ cms }) => cms?.type);
  expect(typesOf(booking)).toEqual(['CO2', '029', 'PRI', 'MSB', 'DAZAVI_UPGRADE']);
  expect(typesOf({ ...booking, cmsAncillaries: {} as typeof cmsAncillaries })).toEqual([]);
});
