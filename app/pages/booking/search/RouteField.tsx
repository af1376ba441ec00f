import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import { SwapButton } from '#/components/controls/SwapButton';
import Touchable from '#/components/controls/touchable/Touchable';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { SearchedAirport } from '#/models/booking/searchForm';
import { TJX } from '#/models/trips/SegmentUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { changeFormBookingFlight } from '#/store/booking/changeFormBookingFlight';

import { restoreSearch, swapAirports } from './searchActions';
import { useSearchValue } from './useSearchValue';

const AirportField = ({ type }: { type: 'origin' | 'destination' }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const airport = useSearchValue(type);
  const knownCity = useSelector((state: RootState) =>
    airport ? state.airport.airportsMapModel.getAirportByCode(airport.code)?.city : undefined,
  );
  const label = t(
    type === 'origin'
      ? 'NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL'
      : 'NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL',
  );
  const city = airport
    ? (knownCity ?? airport.city ?? '')
    : t('NATIVE_BOOK_A_FLIGHT_FORM_CHOOSE_CITY');
  const hasEnoughWidth = useHasEnoughWidth();
  const isAtEnd = type === 'destination' && hasEnoughWidth;
  const openAirports = () => {
    const { origin } = getSearchForm(getState());
    return NavigationService.showModal({
      screen: ScreenNames.AIRPORTS_MODAL,
      passProps: {
        type,
        originPageName: 'book',
        origin: origin ? origin.code : undefined,
        onItemSelected: (selection) => {
          if ('flightType' in selection) dispatch(restoreSearch(selection));
          else {
            const selectedAirport = selection as SearchedAirport;
            dispatch(changeFormBookingFlight(BOOK_A_FLIGHT_FORM_ID, type, selectedAirport));
          }
        },
      },
    });
  };
  return (
    <Touchable
      aria-label={`${label}: ${airport ? `${airport.code}, ` : ''}${city}`}
      onPress={openAirports}
      style={hasEnoughWidth ? [styles.halfWidth, isAtEnd && styles.atEnd] : styles.fullWidth}
    >
      <Text tone="secondary" variant="caption">
        {label}
      </Text>
      <Text tone={airport ? 'default' : 'secondary'} variant="display">
        {airport ? airport.code : '···'}
      </Text>
      <Text numberOfLines={2} style={isAtEnd && styles.textAtEnd} tone="secondary">
        {city}
      </Text>
    </Touchable>
  );
};

const isBridgeAirportSelected = (state: RootState): boolean => {
  const { origin, destination } = getSearchForm(state);
  return [origin, destination].some((airport) => airport && airport.code === TJX);
};

export const RouteField = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const showsBridgeNote = useSelector(isBridgeAirportSelected);
  const hasEnoughWidth = useHasEnoughWidth();
  const origin = useSearchValue('origin');
  const destination = useSearchValue('destination');
  return (
    <>
      <View style={hasEnoughWidth && styles.route}>
        <AirportField type="origin" />
        <SwapButton
          from={origin && origin.city}
          to={destination && destination.city}
          onPress={() => dispatch(swapAirports())}
          style={[styles.swap, !hasEnoughWidth && styles.overlaid]}
        >
          <View style={styles.circle}>
            <Icon color="QV_LIGHT_BLUE" lineHeight={18} name="TRANSIT_RETURN" size={18} />
          </View>
        </SwapButton>
        <AirportField type="destination" />
      </View>
      {showsBridgeNote && (
        <Text style={styles.bridge} tone="secondary" variant="caption">
          {removeBoldMarkup(t('NATIVE_APP_BKN_MODAL_DETAILED_ZIV_CROSS_TIME'))}
        </Text>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  route: { flexDirection: 'row' },
  halfWidth: { flex: 1, paddingLeft: 16, paddingTop: 14, paddingBottom: 12 },
  atEnd: { alignItems: 'flex-end', paddingLeft: 0, paddingRight: 16 },
  textAtEnd: { textAlign: 'right' },
  fullWidth: { paddingLeft: 16, paddingRight: 52, paddingVertical: 8 },
  overlaid: { position: 'absolute', top: 0, right: 8, bottom: 0, zIndex: 1 },
  swap: { alignItems: 'center', justifyContent: 'center', width: 44, minHeight: 96 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  bridge: { paddingHorizontal: 16, paddingBottom: 12 },
});
