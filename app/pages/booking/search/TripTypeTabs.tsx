import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import ButtonDestinationType from '#/components/controls/button-destination-type/ButtonDestinationType';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { TripTypes } from '#/models/booking/tripTypes';
import { manualActivationProps } from '#/platform/keyboard';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { configSelector } from '#/store/storeHooks';

import { selectTripType } from './searchActions';
import { useSearchValue } from './useSearchValue';
import { getMultiCityUrl } from './websiteUrls';

/** The page behind the tabs is dark, so white text at 60 % is readable. */
const inactiveStyle = { colorInactive: { color: colors.WHITE_60_ALPHA } };

/** Trips with several cities are sold only on the airline's website. */
export const TripTypeTabs = () => {
  const t = useTranslations();
  const componentId = useScreenId();
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const flightType = useSearchValue('flightType');
  const showMultiCity = () => {
    const state = store.getState();
    const uri = getMultiCityUrl(configSelector(state), getSearchForm(state));
    return NavigationService.push(componentId, {
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_PAGETITLE_BOOK_A_FLIGHT'),
      navigatorButtons: { rightButtons: [] },
      passProps: { uri, isForMember: true },
    });
  };
  return (
    <View {...manualActivationProps} role="tablist" style={styles.row}>
      <ButtonDestinationType
        {...inactiveStyle}
        active={flightType === TripTypes.ONE_WAY}
        onPress={() => dispatch(selectTripType(TripTypes.ONE_WAY))}
        title={t('NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ONE_WAY')}
      />
      <ButtonDestinationType
        {...inactiveStyle}
        active={flightType === TripTypes.ROUND_TRIP}
        onPress={() => dispatch(selectTripType(TripTypes.ROUND_TRIP))}
        title={t('NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_ROUND')}
      />
      <ButtonDestinationType
        {...inactiveStyle}
        active={flightType === TripTypes.MULTI_DESTINATION}
        onPress={showMultiCity}
        title={t('NATIVE_BOOK_A_FLIGHT_FLIGHT_TYPE_MULTI')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', marginHorizontal: -8 },
});
