import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import { readChosenSeat } from '#/models/trips/transformers/SegmentChoiceTransformers';
import { TravelerAncillaryReadTransformer } from '#/models/trips/transformers/TravelerAncillaryTransformers';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';

import type { BaseModel } from '../base/BaseModel';
import { readValidRecords } from '../base/readValidRecords';
import { TRAVELER_ANCILLARY_CLASSES } from '../cart/ancillaryClasses';
import { CartFareChoiceTransformer } from '../cart/CartUpdateTransformer';
import {
  findFailedPayment,
  PaymentSummaryCollectionTransformer,
} from '../cart/PaymentSummaryTransformers';
import { readTravelerDetails } from '../cart/readTravelerDetails';
import { SEGMENT_CHOICE_CLASSES } from '../cart/seatClasses';
import type { BaseTravelerRecord } from '../cart/travelerFields';
import { BookingConfirmationUIModel } from './BookingConfirmationUIModel';

/**
 * The record has the classes of a cart, although its seats and ancillaries are already ticketed.
 */
const readTraveler = (traveler: BaseModel): BaseTravelerRecord => ({
  ...readTravelerDetails(traveler),
  ancillaries: {
    items: readValidRecords(traveler.items('ancillaries'), (item) => ({
      ...TravelerAncillaryReadTransformer.fromAPIModel(item),
      ancillaryClass: TRAVELER_ANCILLARY_CLASSES.TICKETED_TRAVELER_ANCILLARY,
    })),
  },
  segmentChoices: readValidRecords(traveler.items('segmentChoices'), (choice) => ({
    ...readChosenSeat(choice),
    segmentClass: SEGMENT_CHOICE_CLASSES.TICKETED_SEGMENT_CHOICE,
  })),
});

/** Leaves out invalid parts of the response: the booking is already made, so this must not fail. */
export const readBookingConfirmation = (order: BaseModel): BookingConfirmationUIModel => {
  const cart = order.record('cart');
  const total = cart?.record('_meta.total.currency');
  const failed = findFailedPayment(order);
  return new BookingConfirmationUIModel({
    pnrCode: order.get<string>('pnr'),
    currencyTotal: total && CartCurrencyValueTransformer.fromAPIModel(total),
    travelerInfo: readValidRecords(cart?.items('travelerInfo'), readTraveler),
    fareChoices: readValidRecords(
      cart?.items('fareChoices'),
      CartFareChoiceTransformer.fromAPIModel,
    ),
    paymentSummary: readValidRecords([order], () =>
      PaymentSummaryCollectionTransformer.fromAPIModel(order.record('paymentSummary')),
    ).flat(),
    paymentFailed: failed !== undefined,
    paymentFailedType: failed?.type,
    warnings: readWarnings(order),
  });
};
