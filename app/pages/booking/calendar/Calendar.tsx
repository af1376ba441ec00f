import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CalendarList } from '#/components/calendar/CalendarList';
import { type DaySelection, selectDay, type SelectedDays } from '#/components/calendar/selectDay';
import ButtonDestinationType from '#/components/controls/button-destination-type/ButtonDestinationType';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { formatDateSmall } from '#/config/dates';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { TripTypes } from '#/models/booking/tripTypes';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_BOOK_A_FLIGHT_CALENDAR: {
      flightType: 'ONE_WAY' | 'ROUND_TRIP';
      /** Dates as "2026-05-01". */
      departing?: string | null;
      returning?: string | null;
      onComplete: (departing: string | null, returning: string | null) => void;
    };
  }
}

interface HeaderProps extends SelectedDays {
  isRoundTrip: boolean;
  language: string;
}

const SelectedDates = ({ isRoundTrip, departing, returning, language }: HeaderProps) => {
  const t = useTranslations();
  const dates = [
    { day: departing, name: t('NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING'), isActive: !returning },
    { day: returning, name: t('NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURNING'), isActive: !!returning },
  ];
  return (
    <View aria-live="polite" style={styles.header}>
      {(isRoundTrip ? dates : dates.slice(0, 1)).map(({ day, name, isActive }) => (
        <View key={name} style={styles.date}>
          {isRoundTrip && (
            <View style={styles.name}>
              <ButtonDestinationType active={isActive} title={name} />
            </View>
          )}
          <Text center tone="inverse" variant="heading">
            {day ? formatDateSmall(day, language) : ' - '}
          </Text>
        </View>
      ))}
    </View>
  );
};

interface Props extends PropsOf<'BOOKING_BOOK_A_FLIGHT_CALENDAR'> {
  language: string;
}

const Content = ({ componentId, language, flightType, onComplete, ...initialDates }: Props) => {
  const t = useTranslations();
  const isRoundTrip = flightType === TripTypes.ROUND_TRIP;
  const { departing: initialDeparting = null, returning: initialReturning = null } = initialDates;
  const [selection, setSelection] = useState<DaySelection>({
    departing: initialDeparting,
    returning: isRoundTrip ? initialReturning : null,
    isSelectingReturn: isRoundTrip && initialDeparting !== null && initialReturning === null,
  });
  const { departing, returning } = selection;
  const selectDate = useStableCallback((day: string) =>
    setSelection(selectDay(selection, day, isRoundTrip)),
  );
  const footerId = useId();
  const confirm = () => {
    // A one-way trip keeps the return date for the case that the user switches back to a round
    // trip.
    onComplete(departing, isRoundTrip ? returning : initialReturning);
    return NavigationService.dismissModal(componentId);
  };

  return (
    <Page
      footer={
        departing && (
          <View id={footerId}>
            <PageFooter>
              {isRoundTrip && !returning ? (
                <ButtonGeneral
                  color="QV_LIGHT_BLUE"
                  onPress={() => setSelection({ ...selection, returning: departing })}
                  size="big"
                  type="outline"
                >
                  {t('NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURN_SAME_DAY')}
                </ButtonGeneral>
              ) : (
                <ButtonGeneral color="QV_MEDIUM_BLUE_ALT" onPress={confirm} size="big">
                  {t('NATIVE_BOOK_A_FLIGHT_CALENDAR_CONFIRM')}
                </ButtonGeneral>
              )}
            </PageFooter>
          </View>
        )
      }
      background="white"
      header={
        <>
          <SelectedDates {...{ isRoundTrip, departing, returning, language }} />
          {/* Screen readers in browsers read the button here, before hundreds of days. */}
          {departing && <View {...{ 'aria-owns': footerId }} />}
        </>
      }
      padded={false}
      scrollable={false}
    >
      <CalendarList selected={selection} onPress={selectDate} />
    </Page>
  );
};

export default class Calendar extends PageComponent<Props> {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_BOOK_A_FLIGHT_CALENDAR_SELECT_DATES',
    showClose: true,
  });

  pageName = 'book-calendar';
  Content = Content;
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    gap: 16,
    paddingHorizontal: 16,
    paddingBottom: 8,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  date: { flex: 1, gap: 4 },
  name: { flexDirection: 'row' },
});
