import { useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import { formatDateSmall } from '#/config/dates';
import { TripTypes } from '#/models/booking/tripTypes';
import type { RootState } from '#/store/asyncActions';
import { getBookingDepartingDate, getBookingReturningDate } from '#/store/booking/bookingResults';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { getLanguage } from '#/store/sessionSelectors';

export const useTripDates = (): string => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const departing = useSelector(getBookingDepartingDate);
  const returning = useSelector((state: RootState) =>
    getSearchForm(state).flightType === TripTypes.ONE_WAY ? null : getBookingReturningDate(state),
  );
  if (!departing) return '';
  const from = formatDateSmall(departing, language);
  return returning
    ? t('NATIVE_BOOKING_PAX_SELECTION_HEADER_DATES', {
        from,
        to: formatDateSmall(returning, language),
      })
    : from;
};
