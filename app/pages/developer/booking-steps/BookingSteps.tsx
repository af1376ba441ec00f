/*
 * Lets a developer set route, dates, passengers, fare and payment, then jump to a booking step.
 * Each segmented row keeps its own index and yields both the chosen value and the control to draw.
 * A press on a step gathers the five values into the options of openBookingStep.
 */
import { useState } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { InputSegmented } from '#/components/form/segmented/InputSegmented';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import type { FareType } from '#/models/booking/fareTypes';
import type { AppDispatch } from '#/store/asyncActions';

import type { Payment } from '../shared/prepareBooking';
import { type BookingStep, bookingSteps, openBookingStep } from '../shared/openBookingStep';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_STEPS: NoProps;
  }
}

/**
 * Origin and destination must be parted by one space, since open splits on it: MEX CUN becomes
 * from MEX, to CUN.
 */
const routes = ['MEX CUN', 'MEX JFK', 'MEX MAD', 'TIJ MEX', 'MEX HAV'];
/**
 * Days until departure, then until return. One way has no second number, so returnsInDays is
 * undefined; tomorrow leaves in 1 day and returns in 3.
 */
const dates = { 'in 40 days': [40, 47], 'one way': [40], tomorrow: [1, 3], 'same day': [40, 40] };
const passengerCounts = {
  '1 adult': { ADULT: 1, CHILD: 0, INFANT: 0 },
  '2 adults, infant': { ADULT: 2, CHILD: 0, INFANT: 1 },
  '2 adults, child, infant': { ADULT: 2, CHILD: 1, INFANT: 1 },
};
const fares = {
  Basic: 'COACH_EC',
  Classic: 'COACH_CL',
  Flexible: 'COACH_CF',
  Premium: 'FIRST_FL',
} satisfies Record<string, FareType>;

const payments: Payment[] = ['by card', 'in cash', 'fare lock', 'declined card'];

/**
 * Keys become the labels and values the results, both in the object's order, so one index serves
 * both. first must be a valid position: 1 on the fares starts at Classic. The comma after Value
 * keeps the type parameter from being read as JSX.
 */
const useSegmentedInput = <Value,>(options: Record<string, Value>, first: number) => {
  const [index, setIndex] = useState(first);
  const row = (
    <InputSegmented
      values={Object.keys(options)}
      selectedIndex={index}
      onChange={(_text, selectedIndex) => setIndex(selectedIndex)}
    />
  );
  return [Object.values(options)[index]!, row] as const;
};

/**
 * Opens any step of a new booking with a cart that is ready for it. For developers and end-to-end
 * tests.
 */
const BookingSteps = ({ dispatch }: PropsOf<'BOOKING_STEPS'> & { dispatch: AppDispatch }) => {
  const [route, routeRow] = useSegmentedInput(
    Object.fromEntries(routes.map((name) => [name, name])),
    0,
  );
  const [days, dateRow] = useSegmentedInput<number[]>(dates, 0);
  const [passengers, passengerRow] = useSegmentedInput(passengerCounts, 1);
  const [fareType, fareRow] = useSegmentedInput<FareType>(fares, 1);
  const [payment, paymentRow] = useSegmentedInput(
    Object.fromEntries(payments.map((name) => [name, name])),
    0,
  );
  // The step being opened: its button shows as loading, and while this is set all step buttons are
  // disabled, so a second step can't be started until the dispatch is done.
  const [opening, setOpening] = useState<BookingStep>();

  const open = async (screen: BookingStep) => {
    setOpening(screen);
    const [from = '', to = ''] = route.split(' ');
    const options = {
      from,
      to,
      departsInDays: days[0]!,
      returnsInDays: days[1],
      passengers,
      fareType,
      payment,
    };
    await dispatch(openBookingStep(screen, options));
    setOpening(undefined);
  };

  return (
    <Page padded>
      {routeRow}
      {dateRow}
      {passengerRow}
      {fareRow}
      {paymentRow}
      <Text tone="secondary">Opens with a cart that is ready for the step:</Text>
      {bookingSteps.map((screen) => (
        <ButtonGeneral
          key={screen}
          type="outline"
          color="QV_LIGHT_BLUE"
          isLoading={opening === screen}
          disabled={opening !== undefined}
          onPress={() => open(screen)}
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
