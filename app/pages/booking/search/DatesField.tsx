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

/** When, with the weekday, by which people notice a wrong date. */
export const DatesField = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const flightType = useSearchValue('flightType');
  const departing = useSearchValue('departing');
  const returning = useSearchValue('returning');
  const isRoundTrip = flightType === TripTypes.ROUND_TRIP;
  // In letters of double size no weekday fits beside another.
  const hasRoom = useHasEnoughWidth();
  const describe = (day?: string) => ({
    value: day && (isRoundTrip ? formatDateSmall : formatDateXLarge)(day, language),
    detail: day && toDate(day).format('dddd'),
    placeholder: t('INIT_BOOKER_SELECT_DATE'),
    onPress: () => dispatch(openCalendar({ departing, returning })),
  });
  return (
    <View style={hasRoom && styles.row}>
      <View style={hasRoom && styles.out}>
        <FieldRow
          {...describe(departing)}
          icon="CALANDER"
          label={t('NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING')}
        />
      </View>
      {isRoundTrip && (
        <View style={hasRoom ? styles.back : styles.below}>
          <FieldRow {...describe(returning)} label={t('NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURNING')} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Both texts get the same room: the icon stands before the first.
  out: { flexGrow: 1, flexBasis: 48 },
  back: { flexGrow: 1, flexBasis: 0 },
  below: { marginLeft: 48 },
});
