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

const createOffer = (type: string) =>
  AncillaryOfferUIModel.create({ ancillary: AncillaryUIModel.create({ type }) });

test('shows an ancillary if the content service says so, or if it is always shown', () => {
  const createText = (type: string, quickAdd: string) => ({ ancillary: { type, quickAdd } });
  const cmsAncillaries = {
    ancillaries: [
      createText('CO2', 'true'),
      createText('QVK', 'false'),
      createText('029', 'false'),
      createText('PRI', 'false'),
      createText('MSB', 'false'),
      createText('DAZAVI_UPGRADE', 'false'),
    ],
  };
  const offers = new AncillaryOfferCollectionUIModel({
    collection: [
      BaggageAncillaryOfferUIModel.create({}),
      ...['PRI', 'QVK', 'DPM', '029', 'CO2'].map(createOffer),
      SeatUpgradeAncillaryOfferUIModel.create({ type: 'DAZAVI_UPGRADE' }),
    ],
  });
  const booking = {
    ...initialBookingState,
    bookingShoppingCart: BookingShoppingCartUIModel.create({}),
    ancillaries: describeBookingOffers(offers, cmsAncillaries),
    cmsAncillaries,
  };
  const getTypes = (state: typeof booking) =>
    getBookingAncillariesToShow({ booking: state }).map(({ cms }) => cms?.type);
  expect(getTypes(booking)).toEqual(['CO2', '029', 'PRI', 'MSB', 'DAZAVI_UPGRADE']);
  expect(getTypes({ ...booking, cmsAncillaries: {} as typeof cmsAncillaries })).toEqual([]);
});
