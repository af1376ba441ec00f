import { useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AncillaryContent } from '#/models/booking/bookingOffers';
import type { BookingExtraTexts } from '#/reducers/bookingAncillaries';
import { CmsService } from '#/services/CmsService';
import { isCmsIncident } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

/** What the content service says of extras: from the booking, or read again after a restart. */
export const useExtraTexts = (): readonly AncillaryContent[] => {
  const language = useSelector(getLanguage);
  const known = useSelector(({ booking }: RootState) => booking.cmsAncillaries);
  const { data } = useLoad(language, async (): Promise<BookingExtraTexts> => {
    if (known) return known;
    const answer = await CmsService.getBookingAncillaries(language);
    if (isCmsIncident(answer)) throw new Error(`No words for the extras: ${answer.code}`);
    return answer;
  });
  return (data?.ancillaries ?? []).map(({ ancillary }, order) => ({ ...ancillary, order }));
};
