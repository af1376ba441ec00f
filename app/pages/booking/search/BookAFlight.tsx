import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Horizon } from '#/components/layout/Backdrop';
import { useNextScreens } from '#/components/page/useNextScreens';
import { PageComponent } from '#/components/page/PageComponent';
import { useEndRoom } from '#/components/page/useEndRoom';
import { WhileSeen } from '#/components/page/WhileSeen';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import { onMinute } from '#/platform/clock';
import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

import { Greeting } from './Greeting';
import { KeptBooking } from './KeptBooking';
import { beginSearch, forgetCoupon, renewSearchDates, takeOverChosenDays } from './searchActions';
import { SearchForm } from './SearchForm';
import { TripTypeTabs } from './TripTypeTabs';
import { useDestinationPicture } from './useDestinationPicture';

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

const Destination = () => <Horizon picture={useDestinationPicture()} />;

const Content = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { top } = useSafeAreaInsets();
  const endRoom = useEndRoom(metrics.isLow ? undefined : 0);
  useNextScreens(NEXT_SCREENS);
  useEffect(() => void dispatch(forgetCoupon()), [dispatch]);
  useWhileSeen(() => {
    dispatch(beginSearch());
    dispatch(takeOverChosenDays());
    const renew = () => dispatch(renewSearchDates());
    renew();
    return onMinute(renew);
  });

  return (
    <WhileSeen>
      <View style={styles.page}>
        <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 16 }, endRoom]}>
          <Greeting />
          <KeptBooking />
          <TripTypeTabs />
          <SearchForm />
          {!metrics.isLow && <Destination />}
        </ScrollView>
      </View>
    </WhileSeen>
  );
};

/** The screen BOOKING_BOOK_A_FLIGHT, a tab: where a booking begins. */
export default class BookAFlight extends PageComponent {
  static navigatorStyle = {
    navBarHidden: true,
    drawUnderNavBar: true,
    navBarTransparent: true,
    statusBarColor: colors.TRANSPARENT,
  };

  static navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_BOOK_A_FLIGHT' });

  pageName = 'bookAFlight';
  Content = Content;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  content: { flexGrow: 1, gap: 12, paddingHorizontal: metrics.padding },
});
