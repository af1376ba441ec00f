import { getBagName } from '#/components/purchase/getBagName';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

/** What a special bag holds. One without words of the app has those of the airline. */
export const getSpecialBagName = ({ type, commercialName }: AncillaryUIModel): string =>
  getBagName(type) ?? commercialName ?? '';
