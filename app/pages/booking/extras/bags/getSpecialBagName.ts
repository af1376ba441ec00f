import { getBagName } from '#/components/purchase/getBagName';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

/** Uses the airline's name for bags that the app has no text for. */
export const getSpecialBagName = ({ type, commercialName }: AncillaryUIModel): string =>
  getBagName(type) ?? commercialName ?? '';
