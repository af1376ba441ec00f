import { nameBag } from '#/components/purchase/nameBag';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

/** What a special bag holds. One without words of the app has those of the airline. */
export const nameOfBag = ({ type, commercialName }: AncillaryUIModel): string =>
  nameBag(type) ?? commercialName ?? '';
