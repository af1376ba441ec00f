import { useState } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general';
import { InputSegmented } from '#/components/form/segmented/InputSegmented';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import bookingFlow from '#/flows/bookingFlow';
import type { FareType } from '#/models/booking/fareTypes';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { type AppDispatch, type AppThunk, isFailure } from '#/store/asyncActions';

import {
  type BookingWish,
  chooseFlights,
  payBooking,
  prepareBooking,
} from '../shared/prepareBooking';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_STEPS: NoProps;
  }
}

const routes = ['MEX CUN', 'MEX JFK', 'MEX MAD', 'TIJ MEX', 'MEX HAV'];
const dates = { 'in 40 days': [40, 47], 'one way': [40], tomorrow: [1, 3], 'same day': [40, 40] };
const parties = {
  '1 adult': { ADULT: 1, CHILD: 0, INFANT: 0 },
  '2 adults, infant': { ADULT: 2, CHILD: 0, INFANT: 1 },
  '2 adults, child, infant': { ADULT: 2, CHILD: 1, INFANT: 1 },
};
const fares = {
  Basic: 'COACH_EC',
  Classic: 'COACH_CL',
  Flexible: 'COACH_CF',
  Premium: 'FIRST_CL',
} satisfies Record<string, FareType>;

/** Each step with what has to be done before it. */
const steps = {
  BOOKING_FLIGHT_SEARCH_RESULT: chooseFlights,
  BOOKING_PASSENGER_SELECTION: chooseFlights,
  BOOKING_SEAT_SELECTION: prepareBooking,
  BOOKING_ANCILLARIES: prepareBooking,
  BOOKING_PAYMENT: prepareBooking,
  BOOKING_CONFIRMATION: payBooking,
} satisfies Partial<
  Record<keyof typeof ScreenNames, (wish: BookingWish) => AppThunk<Promise<unknown>>>
>;

const useChoice = <Value,>(options: Record<string, Value>, first: number) => {
  const [index, setIndex] = useState(first);
  const row = (
    <InputSegmented
      values={Object.keys(options)}
      selectedIndex={index}
      onChange={(_text, chosen) => setIndex(chosen)}
    />
  );
  return [Object.values(options)[index]!, row] as const;
};

/** Opens any step of a new booking with a cart that is ready for it. For developers and journeys. */
const BookingSteps = ({ dispatch }: PropsOf<'BOOKING_STEPS'> & { dispatch: AppDispatch }) => {
  const [route, routeRow] = useChoice(Object.fromEntries(routes.map((name) => [name, name])), 0);
  const [days, dateRow] = useChoice<number[]>(dates, 0);
  const [passengers, partyRow] = useChoice(parties, 1);
  const [fareType, fareRow] = useChoice<FareType>(fares, 1);
  const [opening, setOpening] = useState<string>();

  const open = async (screen: keyof typeof steps) => {
    setOpening(screen);
    const [from = '', to = ''] = route.split(' ');
    const wish = { from, to, leavesIn: days[0]!, returnsIn: days[1], passengers, fareType };
    const answer = await dispatch(steps[screen](wish));
    setOpening(undefined);
    if (isFailure(answer)) return;
    await NavigationService.showModal({
      screen: ScreenNames[screen],
      passProps: {
        flowObject: bookingFlow,
        travelers: getTravelersCode(passengers),
        legToSelect: 0,
        isModal: true,
      },
    });
  };

  return (
    <Page padded>
      {routeRow}
      {dateRow}
      {partyRow}
      {fareRow}
      <Text tone="quiet">Opens with a cart that is ready for the step:</Text>
      {Object.keys(steps).map((screen) => (
        <ButtonGeneral
          key={screen}
          type="outline"
          color="QV_LIGHT_BLUE"
          isLoading={opening === screen}
          disabled={opening !== undefined}
          onPress={() => open(screen as keyof typeof steps)}
        >
          {screen}
        </ButtonGeneral>
      ))}
    </Page>
  );
};

BookingSteps.navigatorOptions = { title: 'BookingSteps' };
BookingSteps.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default BookingSteps;
