import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { Said, Text, useTexts } from '#/components/text';
import { formatDateMedium } from '#/config/dates';
import { NavigationService } from '#/config/NavigationService';
import { BrandedFareTypes } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import type { RootState } from '#/store/asyncActions';
import { applyFilters } from '#/store/bookingFlowActions';
import {
  getBookingDepartingDate,
  getBookingFiltersCount,
  getBookingReturningDate,
  getBookingTUAPricebyLegToSelect,
  landsOnWayBack,
} from '#/store/bookingResults';
import { getSearchForm, getWishedFares } from '#/store/bookingSearch';
import { useConfig } from '#/store/storeHooks';

import { FeeSwitch } from './FeeSwitch';
import { FILTER_ROOM } from './FilterButton';
import { FlightList, NoFlights } from './FlightList';
import { LegFares } from './LegFares';
import type { FareChoice } from './useFareChoice';
import type { Leading } from './useLeadTo';
import { useFareTypeBenefits } from './useFareTypeBenefits';
import { useAirportFee } from './withAirportFee';

const { BASIC, CLASSIC, QV_PLUS, ALTIVA } = BrandedFareTypes;
const CAN_BE_MIXED: readonly (string | null | undefined)[] = [CLASSIC, QV_PLUS, ALTIVA];

interface Props {
  legIndex: number;
  legs: readonly Leg[];
  /** Of the leg before this one. */
  previousFareType?: string | null;
  choice: FareChoice;
  leading: Leading;
}

/** What the fare of the way out means for the way back. */
const useDisclaimer = (fareType?: string | null) => {
  const t = useTexts();
  if (fareType === BASIC) return t('NATIVE_BOOKING_RETURNING_FLIGHT_DISCLAIMER_BASIC');
  return CAN_BE_MIXED.includes(fareType) && t('NATIVE_BOOKING_RETURNING_FLIGHT_DISCLAIMER');
};

/** Whoever typed a promo code learns before choosing that it changes no price. */
const UnknownCoupon = () => {
  const t = useTexts();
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

/** The flights of the searched day, with what their prices hold. */
export const Flights = memo((props: Props) => {
  const { legIndex, legs, previousFareType, choice, leading } = props;
  const { buyer, openLeg } = choice;
  const t = useTexts();
  const dispatch = useDispatch();
  const fee = useSelector((state: RootState) => getBookingTUAPricebyLegToSelect(state, legIndex));
  const filters = useSelector((state: RootState) => getBookingFiltersCount(state, legIndex));
  const wished = useSelector(getWishedFares);
  const landsTooLate = useSelector((state: RootState) => legIndex > 0 && landsOnWayBack(state));
  const [withFee] = useAirportFee();
  const showTUATag = !withFee && (fee ?? 0) > 0;
  const prices = useMemo(
    () => ({ buyer, wished, withFee, showTUATag }),
    [buyer, wished, withFee, showTUATag],
  );
  const disclaimer = useDisclaimer(previousFareType);
  const fareTypeBenefits = useFareTypeBenefits();

  const day = useSelector(legIndex === 0 ? getBookingDepartingDate : getBookingReturningDate);
  const { language } = useConfig();
  const count = t('NATIVE_BOOKING_FLIGHT_RESULT_FILTER_INDICATOR', { legsCount: legs.length });

  const press = (leg: Leg, row: View | null) => {
    if (leg !== openLeg) leading.to(row);
    return choice.pressLeg(leg);
  };
  return (
    <>
      <UnknownCoupon />
      <View ref={leading.top} style={styles.top} />
      <View style={styles.head}>
        {/* A press on another day keeps the keyboard where that one stood. */}
        <Said words={`${formatDateMedium(day, language)}: ${count}`} />
        <Text variant="strong">{count}</Text>
        {fee !== null && fee > 0 && <FeeSwitch fee={fee} />}
      </View>
      {legs.length === 0 && (
        <NoFlights
          isFiltered={filters > 0}
          landsTooLate={landsTooLate}
          onChangeSearch={() => NavigationService.dismissAllModals()}
          onClearFilters={() => dispatch(applyFilters({}, legIndex))}
        />
      )}
      <FlightList {...{ legs, prices, openLeg }} onPress={press}>
        {openLeg && (
          <LegFares
            {...{ choice, fareTypeBenefits, previousFareType, leading, showTUATag }}
            leg={openLeg}
          />
        )}
      </FlightList>
      {disclaimer && legs.length > 0 && <Notice>{disclaimer}</Notice>}
      <View style={styles.end} />
    </>
  );
});

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0 },
  end: { height: FILTER_ROOM - 16 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
});
