import TranslateManager from '#/config/TranslateManager';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { baggageTypeOptions } from '#/models/cart/ancillaryTypes';

/** What a special bag holds. One without words of the app has those of the airline. */
export const nameOfBag = ({ type, commercialName }: AncillaryUIModel): string =>
  TranslateManager.find(`TRANSACT_${baggageTypeOptions[type ?? '']}`) ?? commercialName ?? '';
