import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useSelector } from 'react-redux';

import { bookingButtons } from '#/components/booking/BookingBar';
import { barOverHead, useRouteHead } from '#/components/booking/useRouteHead';
import { Loaded } from '#/components/page/Loaded';
import { useNextScreens } from '#/components/page/useNextScreens';
import { Step, useBookingStep } from '#/components/step';
import { useTexts } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import { doBackStepInBookingFlow } from '#/flows/bookingSteps';
import type { FlowPassProps, StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { RootState } from '#/store/asyncActions';
import { getLegs, isRoundTripSearched } from '#/store/bookingResults';

import { WithAirportFee } from './withAirportFee';
import { Flights } from './Flights';
import { FlightsShape } from './FlightsShape';
import { RestrictionsBanner } from './RestrictionsBanner';
import { ResultsFooter } from './ResultsFooter';
import { STRIP_HEIGHT } from './DateStrip';
import { ResultsHeader } from './ResultsHeader';
import { useFareChoice } from './useFareChoice';
import { useFlights } from './useFlights';
import { useItineraryReport } from './useItineraryReport';
import { useLeadTo } from './useLeadTo';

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

/** A trip that leads back tells which way is being chosen. */
const useTitle = (legIndex: number) => {
  const t = useTexts();
  const way = legIndex === 0 ? 'OUTWARD' : 'HOMEWARD';
  return t(
    useSelector(isRoundTripSearched)
      ? `NATIVE_BOOKING_RESULT_TITLE_${way}`
      : 'NATIVE_BOOKING_FLIGHT_RESULT_SELECTION',
  );
};

/** Lets travellers choose the flight and the fare of one leg. The next leg opens over it. */
const Results = (props: StepPropsOf<'BOOKING_FLIGHT_SEARCH_RESULT'>) => {
  const { legToSelect: legIndex = 0, travelers = '' } = props;
  const t = useTexts();
  const search = useFlights({ legIndex, travelers });
  const { reload } = search;
  const step = useBookingStep(props, { name: 'bookFlights', place: 2, searchAnew: reload });
  const scroller = useRef<ScrollView>(null);
  const isKnown = search.data !== undefined;
  const isEmpty = useSelector(
    (state: RootState) => isKnown && getLegs(state, legIndex).length === 0,
  );
  const { legs, choice, quote, sold } = useFareChoice(step, { legIndex, travelers, isKnown });
  const head = useRouteHead({
    title: useTitle(legIndex),
    legIndex,
    foot: {
      height: STRIP_HEIGHT,
      view: <ResultsHeader legIndex={legIndex} buyer={choice.buyer} isKnown={isKnown} />,
    },
  });
  const leading = useLeadTo({ scroller, head, choice });

  const toTop = useCallback(() => scroller.current?.scrollTo({ y: 0 }), []);
  const previousFareType = legIndex > 0 ? step.cart?.getLegFareType(legIndex - 1) : null;

  useNextScreens(NEXT_SCREENS);
  useItineraryReport();

  useEffect(() => {
    if (sold) void reload();
  }, [sold, reload]);

  // The way out that was chosen has sold out since.
  const lacksWayOut = isKnown && legIndex > 0 && step.cart?.hasFlights() === false;
  useEffect(() => {
    if (lacksWayOut) doBackStepInBookingFlow(props.componentId);
  }, [lacksWayOut, props.componentId]);

  return (
    <WithAirportFee>
      <Step
        step={step}
        head={head}
        scroller={scroller}
        footer={
          isKnown && (
            <ResultsFooter
              {...{ legIndex, travelers, choice, quote, sold }}
              cart={step.cart}
              onApplyFilters={toTop}
            />
          )
        }
      >
        {!isEmpty && <RestrictionsBanner />}
        <Loaded
          load={search}
          shape={<FlightsShape />}
          failure={{
            title: t('NATIVE_BOOKING_RESULT_FAILED_TITLE'),
            text: t('NATIVE_BOOKING_RESULT_FAILED_TEXT'),
          }}
        >
          {() => <Flights {...{ legIndex, legs, previousFareType, choice, leading }} />}
        </Loaded>
      </Step>
    </WithAirportFee>
  );
};

Results.navigatorStyle = barOverHead;
Results.navigatorButtons = ({ legToSelect = 0 }: FlowPassProps) =>
  bookingButtons({ isFirst: legToSelect === 0 });

export default Results;
