import { useSelector } from 'react-redux';

import { Loaded } from '#/components/page/Loaded';
import { useLoad } from '#/components/page/useLoad';
import { Step, StepFooter, useBookingStep } from '#/components/step';
import { useTexts } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import {
  getBookingDepartingDate,
  getBookingItinerary,
  getBookingLegsCollectionsFiltered,
} from '#/store/bookingResults';
import type { RootState } from '#/store/asyncActions';

import { FlightList } from './FlightList';
import { searchFlights } from './searchFlights';
import { useChoice } from './useChoice';
import { useTakeFare } from './useTakeFare';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_SEARCH_RESULT: StepProps & {
      /** The cart with the fares of the legs before this one. */
      previouslyUpdatedShoppingCart?: BookingShoppingCartUIModel;
      previouslySelectedFareType?: string | null;
    };
  }
}

/** Lets travellers choose the flight and the fare of one leg. The next leg opens over it. */
const Results = (props: StepPropsOf<'BOOKING_FLIGHT_SEARCH_RESULT'>) => {
  const { legToSelect: legIndex = 0, travelers = '', previouslyUpdatedShoppingCart } = props;
  const t = useTexts();
  const step = useBookingStep(props, { name: 'bookFlights', place: 2 });
  const searched = useSelector(legIndex === 0 ? getBookingDepartingDate : getBookingItinerary);
  const search = useLoad(searched ?? '', (dispatch) =>
    dispatch(searchFlights({ legIndex, travelers, before: previouslyUpdatedShoppingCart })),
  );
  const legs = useSelector((state: RootState) =>
    getBookingLegsCollectionsFiltered(state, legIndex),
  );
  const choice = useChoice({ legs, legIndex, cart: previouslyUpdatedShoppingCart ?? step.cart });
  const { picked } = choice;
  const takeFare = useTakeFare(step, {
    legIndex,
    travelers,
    before: previouslyUpdatedShoppingCart,
  });

  return (
    <Step
      step={step}
      footer={
        picked && (
          <StepFooter
            button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: () => takeFare(picked) }}
          />
        )
      }
    >
      <Loaded load={search}>
        {() => <FlightList legs={legs} travelers={travelers} choice={choice} />}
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
