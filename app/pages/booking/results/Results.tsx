import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useSelector } from 'react-redux';

import { useRouteHead } from '#/components/booking/useRouteHead';
import { Loaded } from '#/components/page/Loaded';
import { useLoad } from '#/components/page/useLoad';
import { Step, useBookingStep } from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import {
  getBookingDepartingDate,
  getBookingItinerary,
  isRoundTripSearched,
} from '#/store/bookingResults';

import { describeTravelers } from './fares';
import { WithAirportFee } from './withAirportFee';
import { Flights } from './Flights';
import { FlightsShape } from './FlightsShape';
import { RestrictionsBanner } from './RestrictionsBanner';
import { ResultsFooter } from './ResultsFooter';
import { ResultsHeader } from './ResultsHeader';
import { searchFlights } from './searchFlights';
import { useFareChoice } from './useFareChoice';
import { useItineraryReport } from './useItineraryReport';
import { useLeadTo } from './useLeadTo';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_SEARCH_RESULT: StepProps;
  }
}

/** Says in the bar which way of a round trip is being chosen. */
const useLegTitle = (componentId: string, legIndex: number) => {
  const t = useTexts();
  const isRoundTrip = useSelector(isRoundTripSearched);
  const title = t(`NATIVE_BOOKING_RESULT_TITLE_${legIndex === 0 ? 'OUTWARD' : 'HOMEWARD'}`);
  useEffect(() => {
    if (isRoundTrip) NavigationService.setTitle(componentId, { title });
  }, [componentId, isRoundTrip, title]);
};

/** Lets travellers choose the flight and the fare of one leg. The next leg opens over it. */
const Results = (props: StepPropsOf<'BOOKING_FLIGHT_SEARCH_RESULT'>) => {
  const { legToSelect: legIndex = 0, travelers = '' } = props;
  const t = useTexts();
  const searched = useSelector(legIndex === 0 ? getBookingDepartingDate : getBookingItinerary);
  const search = useLoad(searched, (dispatch) => dispatch(searchFlights({ legIndex, travelers })));
  const { reload } = search;
  const step = useBookingStep(props, { name: 'bookFlights', place: 2, searchAnew: reload });
  const head = useRouteHead({ subtitle: describeTravelers(travelers), legIndex });
  const scroller = useRef<ScrollView>(null);
  const isKnown = search.data !== undefined;
  const { choice, quote, sold } = useFareChoice(step, { legIndex, travelers, isKnown });
  const leading = useLeadTo({ scroller, head, choice });

  const toTop = useCallback(() => scroller.current?.scrollTo({ y: 0 }), []);
  const previousFareType = legIndex > 0 ? step.cart?.getLegFareType(legIndex - 1) : null;

  useItineraryReport();
  useLegTitle(props.componentId, legIndex);

  useEffect(() => {
    if (sold) void reload();
  }, [sold, reload]);

  return (
    <WithAirportFee>
      <Step
        step={step}
        head={head}
        scroller={scroller}
        header={
          <ResultsHeader
            legIndex={legIndex}
            buyer={choice.buyer}
            isKnown={isKnown}
            onApplyFilters={toTop}
          />
        }
        footer={
          isKnown && (
            <ResultsFooter {...{ legIndex, travelers, choice, quote, sold }} cart={step.cart} />
          )
        }
      >
        <RestrictionsBanner />
        <Loaded
          load={search}
          shape={<FlightsShape />}
          failure={{
            title: t('NATIVE_BOOKING_RESULT_FAILED_TITLE'),
            text: t('NATIVE_BOOKING_RESULT_FAILED_TEXT'),
          }}
        >
          {() => <Flights {...{ legIndex, previousFareType, choice, leading }} />}
        </Loaded>
      </Step>
    </WithAirportFee>
  );
};

Results.navigatorOptions = screenBar({ title: 'NATIVE_BOOKING_FLIGHT_RESULT_SELECTION' });

export default Results;
