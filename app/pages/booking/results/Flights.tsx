import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { ScreenReaderAnnouncement, Text, useTranslations } from '#/components/text';
import { formatDateMedium } from '#/config/dates';
import { NavigationService } from '#/config/NavigationService';
import { BrandedFareTypes } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import type { RootState } from '#/store/asyncActions';
import { applyFilters } from '#/store/booking/bookingFlowActions';
import {
  getBookingDepartingDate,
  getBookingFiltersCount,
  getBookingLegsCollectionsFiltered,
  getBookingReturningDate,
  getBookingTUAPricebyLegToSelect,
  isLandingOnReturnDate,
} from '#/store/booking/bookingResults';
import { getSearchForm, getPreferredFares } from '#/store/booking/bookingSearch';
import { useConfig } from '#/store/storeHooks';

import { FeeSwitch } from './FeeSwitch';
import { FILTER_BUTTON_SPACE } from './FilterButton';
import { FlightList, NoFlights } from './FlightList';
import { LegFares } from './LegFares';
import type { FareSelectionState } from './useFareSelection';
import type { ScrollToOpened } from './useScrollToOpened';
import { useFareTypeBenefits } from './useFareTypeBenefits';
import { useAirportFee } from './AirportFeeProvider';

const { BASIC, CLASSIC, QV_PLUS, ALTIVA } = BrandedFareTypes;
const COMBINABLE_FARE_TYPES: readonly (string | null | undefined)[] = [CLASSIC, QV_PLUS, ALTIVA];

interface Props {
  legIndex: number;
  previousFareType?: string | null;
  choice: FareSelectionState;
  scrollToOpened: ScrollToOpened;
}

const useDisclaimer = (fareType?: string | null) => {
  const t = useTranslations();
  if (fareType === BASIC) return t('NATIVE_BOOKING_RETURNING_FLIGHT_DISCLAIMER_BASIC');
  return (
    COMBINABLE_FARE_TYPES.includes(fareType) && t('NATIVE_BOOKING_RETURNING_FLIGHT_DISCLAIMER')
  );
};

const UnknownCoupon = () => {
  const t = useTranslations();
  const isUnknown = useSelector(
    ({ booking }: RootState) => booking.detailedFares?.hasUnknownCoupon() ?? false,
  );
  const code = useSelector((state: RootState) => getSearchForm(state).passengers?.promoCode);
  return isUnknown && code ? (
    <Notice kind="warning" title={t('NATIVE_BOOKING_RESULT_COUPON_UNKNOWN', { code })}>
      {t('NATIVE_BOOKING_RESULT_COUPON_UNKNOWN_TEXT')}
    </Notice>
  ) : null;
};

export const Flights = memo((props: Props) => {
  const { legIndex, previousFareType, choice, scrollToOpened } = props;
  const { fareCriteria, openLeg } = choice;
  const t = useTranslations();
  const dispatch = useDispatch();
  const legs = useSelector((state: RootState) =>
    getBookingLegsCollectionsFiltered(state, legIndex),
  );
  const fee = useSelector((state: RootState) => getBookingTUAPricebyLegToSelect(state, legIndex));
  const filterCount = useSelector((state: RootState) => getBookingFiltersCount(state, legIndex));
  const preferredFareTypes = useSelector(getPreferredFares);
  const landsTooLate = useSelector(
    (state: RootState) => legIndex > 0 && isLandingOnReturnDate(state),
  );
  const [withFee] = useAirportFee();
  const showTUATag = !withFee && (fee ?? 0) > 0;
  const prices = useMemo(
    () => ({ fareCriteria, preferredFareTypes, withFee, showTUATag }),
    [fareCriteria, preferredFareTypes, withFee, showTUATag],
  );
  const disclaimer = useDisclaimer(previousFareType);
  const fareTypeBenefits = useFareTypeBenefits();

  const day = useSelector(legIndex === 0 ? getBookingDepartingDate : getBookingReturningDate);
  const { language } = useConfig();
  const count = t('NATIVE_BOOKING_FLIGHT_RESULT_FILTER_INDICATOR', { legsCount: legs.length });

  const handlePress = (leg: Leg, row: View | null) => {
    if (leg !== openLeg) scrollToOpened.rememberPressed(row);
    return choice.toggleLeg(leg);
  };
  return (
    <>
      <UnknownCoupon />
      <View ref={scrollToOpened.contentTopRef} style={styles.contentTop} />
      <View style={styles.header}>
        {/*
         * After a press on another date, the focus stays in the date strip. So the new date and its
         * number of flights are announced.
         */}
        <ScreenReaderAnnouncement message={`${formatDateMedium(day, language)}: ${count}`} />
        <Text variant="strong">{count}</Text>
        {fee !== null && fee > 0 && <FeeSwitch fee={fee} />}
      </View>
      {legs.length === 0 && (
        <NoFlights
          isFiltered={filterCount > 0}
          landsTooLate={landsTooLate}
          onChangeSearch={() => NavigationService.dismissAllModals()}
          onClearFilters={() => dispatch(applyFilters({}, legIndex))}
        />
      )}
      {fareCriteria.isFlexible && legs.length > 0 && (
        <Notice>{t('NATIVE_BOOKING_RESULT_BINDS_FLEX')}</Notice>
      )}
      {legs.length > 0 && (
        <View fsClass="bki-view-itemFlightResult-flrl" style={styles.list}>
          <View fsClass="bki-flatList-listOflightResult-flrl" style={styles.list}>
            <FlightList {...{ legs, prices, openLeg }} onPress={handlePress}>
              {openLeg && (
                <LegFares
                  {...{ choice, fareTypeBenefits, previousFareType, scrollToOpened, showTUATag }}
                  leg={openLeg}
                />
              )}
            </FlightList>
          </View>
          {disclaimer && (
            <View fsClass="bki-view-containerRecalculatedFaresMessage-flrl">
              <Notice>
                <Text fsClass="bki-text-recalculatedFaresMessage-flrl">{disclaimer}</Text>
              </Notice>
            </View>
          )}
        </View>
      )}
      <View style={styles.filterButtonSpace} />
    </>
  );
});

const styles = StyleSheet.create({
  contentTop: { position: 'absolute', top: 0 },
  list: { gap: 16 },
  filterButtonSpace: { height: FILTER_BUTTON_SPACE - 16 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
});
