import { useSelector } from 'react-redux';

import type { StepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getCountryOfAirport } from '#/store/content/airportSelectors';

import { type CompletedForm, findNextScreen } from './findNextScreen';

const {
  MY_TRIPS_CHECK_IN_PASSENGER_INFO,
  MY_TRIPS_CHECK_IN_TIMATIC_INFO,
  MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO,
  MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM,
} = ScreenNames;

const documentScreens = {
  stay: MY_TRIPS_CHECK_IN_TIMATIC_INFO,
  visa: MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO,
  partnerVisa: MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM,
} as const;

/**
 * Continues from a form that each traveler fills in. The flow contains only the first of these
 * forms, and continues from there after the last traveler.
 */
export const useOpenNextScreen = ({ props, trip }: StepControl) => {
  const { componentId, passengerIndex = 0 } = props;
  const country = useSelector((state: RootState) =>
    getCountryOfAirport(state, trip?.leg.arrivalAirportCode),
  );

  return (cart: CartPNR, completedForm: CompletedForm): void => {
    if (Navigation.getTopScreenId() !== componentId) return;
    const next = findNextScreen(cart, passengerIndex, completedForm, country);
    const { flowObject, pnrCode, legCode, isModal, skipUpgrade } = props;
    const shared = { flowObject, pnrCode, legCode, isModal, skipUpgrade };
    if (next.kind === 'flow') {
      const pageName = MY_TRIPS_CHECK_IN_PASSENGER_INFO;
      flowObject.next({ props: { ...props, pageName } });
    } else if (next.kind === 'passenger') {
      const passProps = { ...shared, passengerIndex: next.passengerIndex };
      void NavigationService.push(componentId, {
        screen: MY_TRIPS_CHECK_IN_PASSENGER_INFO,
        passProps,
      });
    } else if (next.kind === 'destination') {
      const resetForms = ['DestinationInfoSection'] as const;
      void NavigationService.resetTo(componentId, {
        screen: MY_TRIPS_CHECK_IN_PASSENGER_INFO,
        passProps: { ...shared, passengerIndex, resetForms },
      });
    } else {
      void NavigationService.push(componentId, {
        screen: documentScreens[next.kind],
        passProps: { ...shared, passengerIndex },
      });
    }
  };
};
