import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BackdropStrip } from '#/components/layout/Backdrop';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { PageComponent } from '#/components/page/PageComponent';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import { onMinute } from '#/platform/clock';
import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

import { Greeting } from './Greeting';
import { ResumeBookingNotice } from './ResumeBookingNotice';
import {
  prefillSearch,
  clearStaleCoupon,
  replacePastSearchDates,
  applySelectedDays,
} from './searchActions';
import { FlightSearchForm } from './FlightSearchForm';
import { TripTypeTabs } from './TripTypeTabs';
import { useDestinationImage } from './useDestinationImage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_BOOK_A_FLIGHT: NoProps;
  }
}

const NEXT_SCREENS = [
  ScreenNames.AIRPORTS_MODAL,
  ScreenNames.BOOKING_BOOK_A_FLIGHT_CALENDAR,
  ScreenNames.PASSENGERS_PICKER_MODAL,
  ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
];

const Destination = () => <BackdropStrip source={useDestinationImage()} />;

const Content = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { top } = useSafeAreaInsets();
  const bottomPadding = useBottomPadding(metrics.isLow ? undefined : 0);
  usePreloadScreens(NEXT_SCREENS);
  useEffect(() => void dispatch(clearStaleCoupon()), [dispatch]);
  useVisibleEffect(() => {
    dispatch(prefillSearch());
    dispatch(applySelectedDays());
    const updateDates = () => dispatch(replacePastSearchDates());
    updateDates();
    return onMinute(updateDates);
  });

  return (
    <FreezeWhenCovered>
      <View style={styles.page}>
        <ScrollView
          contentContainerStyle={[styles.content, { paddingTop: top + 16 }, bottomPadding]}
        >
          <Greeting />
          <ResumeBookingNotice />
          <TripTypeTabs />
          <FlightSearchForm />
          {!metrics.isLow && <Destination />}
        </ScrollView>
      </View>
    </FreezeWhenCovered>
  );
};

export default class BookAFlight extends PageComponent {
  static navigatorStyle = {
    navBarHidden: true,
    drawUnderNavBar: true,
    navBarTransparent: true,
    statusBarColor: colors.TRANSPARENT,
  };

  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_BOOK_A_FLIGHT' });

  pageName = 'bookAFlight';
  Content = Content;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  content: { flexGrow: 1, gap: 12, paddingHorizontal: metrics.padding },
});
