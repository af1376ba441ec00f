import { StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showBookingTab } from '#/config/showBookingTab';
import { colors, fonts, metrics } from '#/config/theme';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { changeFormBookingFlight } from '#/store/booking/changeFormBookingFlight';

export const SearchBox = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const city = useSelector((state: RootState) => {
    const { destination } = getSearchForm(state);
    return destination && state.airport.airportsMapModel.getAirportCityByCode(destination.code);
  });
  const selectDestination = () =>
    NavigationService.showModal({
      screen: ScreenNames.AIRPORTS_MODAL,
      passProps: {
        type: 'destination',
        originPageName: 'home',
        onItemSelected: (choice) => {
          // The picker offers recent searches only in the booking tab, so this is always an
          // airport.
          const airport = choice as { code: string };
          dispatch(changeFormBookingFlight(BOOK_A_FLIGHT_FORM_ID, 'destination', airport));
          showBookingTab();
        },
      },
    });
  const prompt = t('NATIVE_ONBOARDING_SLIDE2_TITLE');
  return (
    <Touchable
      accessibilityLabel={city ? `${prompt} ${city}` : prompt}
      onPress={selectDestination}
      style={styles.box}
    >
      <View style={styles.text}>
        <Text style={styles.question}>{city || prompt}</Text>
      </View>
      <View style={styles.plane}>
        <Icon name="PLANE" color="GREY" size={20} lineHeight={22} />
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 20,
    borderRadius: 28,
    backgroundColor: colors.WHITE,
  },
  text: { flex: 1 },
  question: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.getScaledRoundedValue(17),
  },
  plane: { paddingBottom: 2, borderBottomWidth: 1, borderColor: colors.GREY },
});
