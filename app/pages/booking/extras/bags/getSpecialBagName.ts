import { getBagName } from '#/models/cart/getBagName';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

export const getSpecialBagName = ({ type, commercialName }: AncillaryUIModel): string =>
  getBagName(type) ?? commercialName ?? '';
