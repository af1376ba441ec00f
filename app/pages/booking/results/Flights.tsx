import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import type { BookingStepControl } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { BrandedFareTypes } from '#/models/booking/brandedFares';
import type { RootState } from '#/store/asyncActions';
import { applyFilters } from '#/store/bookingFlowActions';
import { getBookingFiltersCount, getBookingTUAPricebyLegToSelect } from '#/store/bookingResults';
import { getSearchForm } from '#/store/bookingSearch';

import { FeeSwitch } from './FeeSwitch';
import { FlightList, NoFlights } from './FlightList';
import { LegFares } from './LegFares';
import type { FareChoice } from './useFareChoice';
import { useFareTypeBenefits } from './useFareTypeBenefits';

const { BASIC, CLASSIC, QV_PLUS, ALTIVA } = BrandedFareTypes;
const CAN_BE_MIXED: readonly (string | null | undefined)[] = [CLASSIC, QV_PLUS, ALTIVA];

interface Props {
  step: BookingStepControl;
  legIndex: number;
  choice: FareChoice;
  /** Prices hold the airport fee. */
  withFee: boolean;
  onSwitchFee: (withFee: boolean) => void;
}

/** What the fare of the way out means for the way back. */
const useDisclaimer = (fareType?: string | null) => {
  const t = useTexts();
  if (fareType === BASIC) return t('NATIVE_BOOKING_RETURNING_FLIGHT_DISCLAIMER_BASIC');
  return CAN_BE_MIXED.includes(fareType) && t('NATIVE_BOOKING_RETURNING_FLIGHT_DISCLAIMER');
};

/** The flights of the searched day, with what their prices hold. */
export const Flights = ({ step, legIndex, choice, withFee, onSwitchFee }: Props) => {
  const { legs, seats, openLeg, pressLeg } = choice;
  const t = useTexts();
  const dispatch = useDispatch();
  const fee = useSelector((state: RootState) => getBookingTUAPricebyLegToSelect(state, legIndex));
  const filters = useSelector((state: RootState) => getBookingFiltersCount(state, legIndex));
  const family = useSelector((state: RootState) => getSearchForm(state).fareFamily?.code);
  const previousFareType = legIndex > 0 ? step.cart?.getLegFareType(legIndex - 1) : null;
  const disclaimer = useDisclaimer(previousFareType);
  const fareTypeBenefits = useFareTypeBenefits();

  if (legs.length === 0) {
    return (
      <NoFlights
        isFiltered={filters > 0}
        onChangeSearch={step.leave}
        onClearFilters={() => dispatch(applyFilters({}, legIndex))}
      />
    );
  }
  return (
    <>
      <View style={styles.head}>
        <Text variant="strong" aria-live="polite">
          {t('NATIVE_BOOKING_FLIGHT_RESULT_FILTER_INDICATOR', { legsCount: legs.length })}
        </Text>
        {fee !== null && fee > 0 && (
          <FeeSwitch fee={fee} value={withFee} onValueChange={onSwitchFee} />
        )}
      </View>
      <FlightList {...{ legs, seats, withFee, family, openLeg }} onPress={pressLeg}>
        {openLeg && (
          <LegFares {...{ choice, withFee, fareTypeBenefits, previousFareType }} leg={openLeg} />
        )}
      </FlightList>
      {disclaimer && <Notice>{disclaimer}</Notice>}
    </>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
