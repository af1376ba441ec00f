import { useDispatch, useSelector } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import { flushPendingEdits } from '#/platform/pending-edits';
import { getFormValues, initialize } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { keepPassport } from './keepPassport';
import type { OpenedPassenger } from './openPassenger';
import { sections } from './passengerForm';
import { writePassenger } from './writePassenger';
import { findNextScreen } from './whereNext';

/** Saves what a traveller has filled in, and leads to whatever is still missing. */
export const useSavePassenger = (
  step: StepControl,
  trip: StepTrip,
  passenger: OpenedPassenger,
): (() => Promise<void>) => {
  const dispatch = useDispatch<AppDispatch>();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const { componentId, flowObject, pnrCode, legCode, isModal } = step.props;
  const { form, passengerIndex } = passenger;

  const openNext = (cart: CartPNR): void => {
    const next = findNextScreen(cart, passengerIndex);
    const shared = { flowObject, pnrCode, legCode, isModal };
    const screen = ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO;
    if (next.kind === 'flow') return step.next();
    if (next.kind === 'passenger') {
      const passProps = { ...shared, passengerIndex: next.passengerIndex };
      return void NavigationService.push(componentId, { screen, passProps });
    }
    if (next.kind === 'destination') {
      const resetForms = [sections.DESTINATION_INFO];
      const passProps = { ...shared, passengerIndex: next.passengerIndex, resetForms };
      return void NavigationService.resetTo(componentId, { screen, passProps });
    }
    const papers = {
      stay: ScreenNames.MY_TRIPS_CHECK_IN_TIMATIC_INFO,
      visa: ScreenNames.MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO,
      partnerVisa: ScreenNames.MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM,
    } as const;
    return void NavigationService.push(componentId, {
      screen: papers[next.kind],
      passProps: {
        ...shared,
        passengerIndex,
        passengerInfoFlowObjectNext: step.next,
        origin: trip.leg.departureAirportCode,
        destination: trip.leg.arrivalAirportCode,
        legUIModel: trip.leg,
      },
    });
  };

  return async () => {
    flushPendingEdits();
    const values = await dispatch((_dispatch, getState) => getFormValues(getState(), form));
    const saved = await step.save(
      writePassenger({ cart: trip.cart, passenger, values, countries }),
    );
    if (!saved) return;
    // Nobody waits for the profile: the next step tells how that went.
    if (passenger.person && values.savesPassport && values.requiredTravelDocument) {
      void dispatch(keepPassport(passenger.person, values));
    }
    // From now on the airline has it: the form begins with what it holds.
    dispatch(initialize(form, values));
    dispatch(TrackingActions.trackEventAddedPaxInfo());
    if (Navigation.getTopScreenId() === componentId) openNext(saved);
  };
};
