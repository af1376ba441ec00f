import { useState } from 'react';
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
      /** Days as "2026-05-01". */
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

/** What is chosen. The way out stays underlined until a day of return is chosen. */
const SelectedDates = ({ isRoundTrip, departing, returning, language }: HeaderProps) => {
  const t = useTranslations();
  const ways = [
    { day: departing, name: t('NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING'), isActive: !returning },
    { day: returning, name: t('NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURNING'), isActive: !!returning },
  ];
  return (
    <View aria-live="polite" style={styles.header}>
      {(isRoundTrip ? ways : ways.slice(0, 1)).map(({ day, name, isActive }) => (
        <View key={name} style={styles.way}>
          {isRoundTrip && (
            <View style={styles.name}>
              <ButtonDestinationType active={isActive} title={name} />
            </View>
          )}
          <Text center tone="light" variant="heading">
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

const Content = ({ componentId, language, flightType, onComplete, ...given }: Props) => {
  const t = useTranslations();
  const isRoundTrip = flightType === TripTypes.ROUND_TRIP;
  const { departing: out = null, returning: back = null } = given;
  const [choice, setChoice] = useState<DaySelection>({
    departing: out,
    returning: isRoundTrip ? back : null,
    isSelectingReturn: isRoundTrip && out !== null && back === null,
  });
  const { departing, returning } = choice;
  const press = useStableCallback((day: string) => setChoice(selectDay(choice, day, isRoundTrip)));
  const confirm = () => {
    // The day of a return is kept for who asks for one again.
    onComplete(departing, isRoundTrip ? returning : back);
    return NavigationService.dismissModal(componentId);
  };

  return (
    <Page
      footer={
        departing && (
          <PageFooter>
            {isRoundTrip && !returning ? (
              <ButtonGeneral
                color="QV_LIGHT_BLUE"
                onPress={() => setChoice({ ...choice, returning: departing })}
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
        )
      }
      background="white"
      header={<SelectedDates {...{ isRoundTrip, departing, returning, language }} />}
      padded={false}
      scrollable={false}
    >
      <CalendarList chosen={choice} onPress={press} />
    </Page>
  );
};

/** The screen BOOKING_BOOK_A_FLIGHT_CALENDAR: when to leave and, on a round trip, when to return. */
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
  way: { flex: 1, gap: 4 },
  name: { flexDirection: 'row' },
});
