import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { useTranslations } from '#/components/text';
import { formatDateSmall, formatDateXLarge, toDate } from '#/config/dates';
import { openCalendar } from '#/flows/actions/openCalendar';
import { TripTypes } from '#/models/booking/tripTypes';
import type { AppDispatch } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

import { FieldRow } from './FieldRow';
import { useSearchValue } from './useSearchValue';

export const DatesField = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const flightType = useSearchValue('flightType');
  const departing = useSearchValue('departing');
  const returning = useSearchValue('returning');
  const isRoundTrip = flightType === TripTypes.ROUND_TRIP;
  const hasEnoughWidth = useHasEnoughWidth();
  const getFieldProps = (day?: string) => ({
    value: day && (isRoundTrip ? formatDateSmall : formatDateXLarge)(day, language),
    detail: day && toDate(day).format('dddd'),
    placeholder: t('INIT_BOOKER_SELECT_DATE'),
    onPress: () => dispatch(openCalendar({ departing, returning })),
  });
  return (
    <View style={hasEnoughWidth && styles.row}>
      <View style={hasEnoughWidth && styles.departing}>
        <FieldRow
          {...getFieldProps(departing)}
          icon="CALANDER"
          label={t('NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING')}
        />
      </View>
      {isRoundTrip && (
        <View style={hasEnoughWidth ? styles.returning : styles.below}>
          <FieldRow
            {...getFieldProps(returning)}
            label={t('NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURNING')}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  departing: { flexGrow: 1, flexBasis: 48 },
  returning: { flexGrow: 1, flexBasis: 0 },
  below: { marginLeft: 48 },
});
