import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { useRouteHead } from '#/components/booking/useRouteHead';
import { Loaded } from '#/components/page/Loaded';
import { useLoad } from '#/components/page/useLoad';
import { Step, useBookingStep } from '#/components/step';
import TranslateManager from '#/config/TranslateManager';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getBookingDepartingDate, getBookingItinerary } from '#/store/bookingResults';
import { getSearchForm } from '#/store/bookingSearch';

import { getPassengersDescription } from '../shared/getPassengersDescription';
import { Flights } from './Flights';
import { FlightsShape } from './FlightsShape';
import { RestrictionsBanner } from './RestrictionsBanner';
import { ResultsFooter } from './ResultsFooter';
import { ResultsHeader } from './ResultsHeader';
import { searchFlights } from './searchFlights';
import { useFareChoice } from './useFareChoice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_SEARCH_RESULT: StepProps;
  }
}

/** Lets travellers choose the flight and the fare of one leg. The next leg opens over it. */
const Results = (props: StepPropsOf<'BOOKING_FLIGHT_SEARCH_RESULT'>) => {
  const { legToSelect: legIndex = 0, travelers = '' } = props;
  const searched = useSelector(legIndex === 0 ? getBookingDepartingDate : getBookingItinerary);
  const search = useLoad(searched, (dispatch) => dispatch(searchFlights({ legIndex, travelers })));
  const step = useBookingStep(props, { name: 'bookFlights', place: 2, searchAnew: search.reload });
  const people = useSelector(getSearchForm).passengers;
  const head = useRouteHead({ subtitle: people && getPassengersDescription(people), legIndex });
  const choice = useFareChoice(step, { legIndex, travelers });
  const [withFee, setWithFee] = useState(true);

  const { sold } = choice;
  const { reload } = search;
  useEffect(() => {
    if (sold) void reload();
  }, [sold, reload]);

  return (
    <Step
      step={{ ...step, isBusy: step.isBusy || choice.isAsking }}
      head={head}
      header={
        <ResultsHeader
          {...{ legIndex, withFee }}
          seats={choice.seats}
          isKnown={search.data !== undefined}
          onApplyFilters={() => undefined}
        />
      }
      footer={search.data && <ResultsFooter choice={choice} travelers={travelers} />}
    >
      <RestrictionsBanner />
      <Loaded load={search} shape={<FlightsShape />}>
        {() => <Flights {...{ step, legIndex, choice, withFee }} onSwitchFee={setWithFee} />}
      </Loaded>
    </Step>
  );
};

Results.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_BOOKING_FLIGHT_RESULT_SELECTION');
  },
};

export default Results;
