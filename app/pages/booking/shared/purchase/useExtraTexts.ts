import { useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AncillaryContent } from '#/models/booking/bookingOffers';
import type { BookingExtraTexts } from '#/reducers/bookingAncillaries';
import { CmsService } from '#/services/CmsService';
import { isCmsIncident } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

export const useExtraTexts = (): readonly AncillaryContent[] => {
  const language = useSelector(getLanguage);
  const cachedTexts = useSelector(({ booking }: RootState) => booking.cmsAncillaries);
  const { data } = useLoad(language, async (): Promise<BookingExtraTexts> => {
    if (cachedTexts) return cachedTexts;
    const response = await CmsService.getBookingAncillaries(language);
    if (isCmsIncident(response)) throw new Error(`No words for the extras: ${response.code}`);
    return response;
  });
  return (data?.ancillaries ?? []).map(({ ancillary }, order) => ({ ...ancillary, order }));
};
