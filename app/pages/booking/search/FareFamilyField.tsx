import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { FARES_EVENT_TYPES } from '#/models/cart/markets';
import { change } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import {
  getAvailableFaresByFamilyForBookingLeg,
  getSearchForm,
} from '#/store/booking/bookingSearch';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { FieldRow } from './FieldRow';
import { useSearchValue } from './useSearchValue';

export const FareFamilyField = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const fareFamily = useSearchValue('fareFamily');
  const hasEnoughWidth = useHasEnoughWidth();
  const openFareFamilies = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_FARES_MODAL,
      passProps: {
        availableFaresByFamily: getAvailableFaresByFamilyForBookingLeg(getState()),
        onItemSelected: (family) =>
          void dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'fareFamily', family)),
      },
    });
  const openFareInformation = () => {
    const { origin, destination, flightType } = getSearchForm(getState());
    dispatch(
      TrackingActions.trackEventExploreFares({
        clickAction: FARES_EVENT_TYPES.EXPLORE_EVENT,
        origin: origin || null,
        destination: destination || null,
        flightType,
      }),
    );
    return NavigationService.showModal({ screen: ScreenNames.BOOKING_EXPLORE_FARES });
  };
  return (
    <View style={hasEnoughWidth && styles.row}>
      <FieldRow
        icon="SEAT_FULL"
        label={t('NATIVE_BOOK_A_FLIGHT_FORM_FARE')}
        onPress={openFareFamilies}
        placeholder={t('NATIVE_BOOK_A_FLIGHT_FORM_FARE_ANY')}
        value={fareFamily ? t(`NATIVE_FARE_TITLE_${fareFamily.code}`) : undefined}
      />
      <Link
        onPress={openFareInformation}
        style={hasEnoughWidth ? styles.link : styles.below}
        textAlign="right"
      >
        {t('NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES')}
      </Link>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
  },
  link: { maxWidth: 110, marginRight: 8 },
  below: { marginHorizontal: 16 },
});
