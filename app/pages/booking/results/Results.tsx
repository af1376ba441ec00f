import { useCallback, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { getBookingNavigatorButtons } from '#/components/booking/BookingBar';
import { transparentTopBarStyle, useRouteHeader } from '#/components/booking/useRouteHeader';
import { AsyncContent } from '#/components/page/AsyncContent';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Step, useBookingStep } from '#/components/step';
import { useTranslations } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import { doBackStepInBookingFlow } from '#/flows/bookingSteps';
import type { FlowPassProps, StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { RootState } from '#/store/asyncActions';
import { getFlightOptions, isRoundTripSearched } from '#/store/booking/bookingResults';

import { AirportFeeProvider } from './AirportFeeProvider';
import { Flights } from './Flights';
import { FlightsSkeleton } from './FlightsSkeleton';
import { RestrictionsBanner } from './RestrictionsBanner';
import { ResultsFooter } from './ResultsFooter';
import { STRIP_HEIGHT } from './DateStrip';
import { ResultsHeader } from './ResultsHeader';
import { useFareSelection } from './useFareSelection';
import { useFlights } from './useFlights';
import { useTrackItinerary } from './useTrackItinerary';
import { useScrollToOpened } from './useScrollToOpened';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_SEARCH_RESULT: StepProps;
    BOOK_A_FLIGHT_RESULTS: StepProps;
  }
}

const NEXT_SCREENS = [
  ScreenNames.BOOKING_ACCEPT_FARE_RESTRICTIONS,
  ScreenNames.BOOKING_FLEXIBILITY_UPSELL_MODAL,
  ScreenNames.BOOKING_FILTER,
  ScreenNames.BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA,
  ScreenNames.BOOKING_COMPARE_FARES,
] as const;

const useTitle = (legIndex: number) => {
  const t = useTranslations();
  const direction = legIndex === 0 ? 'OUTWARD' : 'HOMEWARD';
  return t(
    useSelector(isRoundTripSearched)
      ? `NATIVE_BOOKING_RESULT_TITLE_${direction}`
      : 'NATIVE_BOOKING_FLIGHT_RESULT_SELECTION',
    { legToSelect: legIndex + 1 },
  );
};

const Results = (props: StepPropsOf<'BOOKING_FLIGHT_SEARCH_RESULT'>) => {
  const { legToSelect: legIndex = 0, travelers = '' } = props;
  const t = useTranslations();
  const search = useFlights({ legIndex, travelers });
  const { reload } = search;
  const step = useBookingStep(props, {
    name: 'bookFlights',
    stepNumber: 2,
    // From the return flights, the user goes back to the new price of the outbound flight.
    repeatSearch: legIndex === 0 ? reload : undefined,
  });
  const scrollRef = useRef<ScrollView>(null);
  const isLoaded = search.data !== undefined;
  const isEmpty = useSelector(
    (state: RootState) => isLoaded && getFlightOptions(state, legIndex).length === 0,
  );
  const choice = useFareSelection(step, { legIndex, travelers, isLoaded, reload });
  const routeHeader = useRouteHeader({
    title: useTitle(legIndex),
    legIndex,
    footer: {
      height: STRIP_HEIGHT,
      view: (
        <ResultsHeader legIndex={legIndex} fareCriteria={choice.fareCriteria} isLoaded={isLoaded} />
      ),
    },
  });
  const scrollToOpened = useScrollToOpened({ scrollRef, collapsingHeader: routeHeader, choice });

  const scrollToTop = useCallback(() => scrollRef.current?.scrollTo({ y: 0 }), []);
  const previousFareType = legIndex > 0 ? step.cart?.getLegFareType(legIndex - 1) : null;

  usePreloadScreens(NEXT_SCREENS);
  useTrackItinerary();

  const lacksOutboundFlight = isLoaded && legIndex > 0 && step.cart?.hasFlights() === false;
  useEffect(() => {
    if (lacksOutboundFlight) doBackStepInBookingFlow(props.componentId);
  }, [lacksOutboundFlight, props.componentId]);

  return (
    <AirportFeeProvider>
      <View fsClass="bki-bookingWrapper-bookingWrapper-fsr" style={styles.page}>
        <Step
          step={step}
          collapsingHeader={routeHeader}
          scrollRef={scrollRef}
          footer={
            isLoaded &&
            !lacksOutboundFlight && (
              <ResultsFooter
                {...{ legIndex, travelers, choice }}
                cart={step.cart}
                onApplyFilters={scrollToTop}
              />
            )
          }
        >
          {legIndex === 0 && !isEmpty && <RestrictionsBanner />}
          <AsyncContent
            load={search}
            skeleton={<FlightsSkeleton />}
            failure={{
              title: t('NATIVE_BOOKING_RESULT_FAILED_TITLE'),
              text: t('NATIVE_BOOKING_RESULT_FAILED_TEXT'),
            }}
          >
            {() => <Flights {...{ legIndex, previousFareType, choice, scrollToOpened }} />}
          </AsyncContent>
        </Step>
      </View>
    </AirportFeeProvider>
  );
};

Results.navigatorStyle = transparentTopBarStyle;
Results.navigatorButtons = ({ legToSelect = 0 }: FlowPassProps) =>
  getBookingNavigatorButtons({ isFirst: legToSelect === 0, canShare: false });

const styles = StyleSheet.create({ page: { flex: 1 } });

export default Results;
