import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { getLegRoute } from '#/analytics/legParameters';
import type { StepControl } from '#/components/step';
import { isCheckinFlow } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getTravelersAtAirport } from '#/models/trips/restrictedServices';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import type { PassengerSelectionData } from './loadPassengerSelection';

/** The two ways out of a question that stands over the choice of travellers. */
type ClickType = 'Continuar' | 'Cancelar';

/** Who travels, and the way on: past what the destination asks for, once for each choice of travellers. */
export const useCheckIn = (step: StepControl, selection?: PassengerSelectionData) => {
  const dispatch = useDispatch<AppDispatch>();
  const hasMetRequirements = useRef(false);
  const { trip, props } = step;
  const title = TranslateManager.get('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN');

  const goOn = (cart: CartPNR) => {
    const { attestationInfo } = selection ?? {};
    const asksForHealth =
      props.flowObject.name === FlowNames.CHECKIN &&
      cart.showAttestation &&
      attestationInfo &&
      attestationInfo.attestationOff !== 'true';
    // The declarations settle who may travel, and save the cart.
    if (asksForHealth) return step.next({ cart, attestationInfo });
    return step.saveAndContinue(cart);
  };

  const closeAndGoOn = async (modalId: string, cart: CartPNR) => {
    hasMetRequirements.current = true;
    await NavigationService.dismissModal(modalId);
    await goOn(cart);
  };

  const reportUsaEntry = (clickType: ClickType, cart: CartPNR) =>
    dispatch(
      TrackingActions.trackEventCovidRestrictionForm({
        clickType,
        PNR: props.pnrCode,
        route: trip ? getLegRoute(trip.leg) : '',
        passengers: cart.getNumberOfTravelers(),
        ticketNumber: cart.getTicketsNumberOfTravelersSelectedToCheckin().join(' | '),
        passengersSelected: cart.getNumberOfTravelersSelectedToCheckin(),
      }),
    );

  const askForUsaEntry = (modalId: string, cart: CartPNR) =>
    NavigationService.push(modalId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM,
      title,
      passProps: {
        travelers: cart.getTravelersSelectedToCheckin(),
        onAccept: (ids: readonly string[], componentId: string) => {
          const answered = cart.updateCartTravelersCovidRestrictionConfirmedStatus(
            cart
              .getAllTravelers()
              .toArray()
              .map(({ id = '' }) => ({ id, covidRestrictionStatus: ids.includes(id) })),
          );
          step.updateLocalCart(answered);
          reportUsaEntry('Continuar', answered);
          return closeAndGoOn(componentId, answered);
        },
        onCancel: (_ids: readonly string[], componentId: string) => {
          reportUsaEntry('Cancelar', cart);
          return NavigationService.pop(componentId);
        },
      },
    });

  const showRequirements = (cart: CartPNR) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS,
      title,
      passProps: {
        documents: selection?.documents ?? [],
        travelers: getTravelersAtAirport(cart),
        shouldShowBoardingProcessInfo: cart.travelerInfo.some(
          ({ checkinStatus }) => !checkinStatus,
        ),
        onAccept: (componentId) =>
          cart.showCovidRestrictionForm
            ? askForUsaEntry(componentId, cart)
            : closeAndGoOn(componentId, cart),
        onCancel: NavigationService.dismissModal,
      },
    });

  return {
    select: (traveler: BookedTraveler, isSelected: boolean) => {
      if (!trip || step.isManageBooking) return;
      hasMetRequirements.current = false;
      const statuses = trip.cart
        .getAllTravelers()
        .toArray()
        .map(({ id, isSelectedToCheckin }) => ({
          id,
          status: id === traveler.id ? isSelected : isSelectedToCheckin,
        }));
      step.updateLocalCart(trip.cart.updateCartTravelers(statuses));
    },
    checkIn: () => {
      if (!trip) return undefined;
      return isCheckinFlow(props.flowObject) && !hasMetRequirements.current
        ? showRequirements(trip.cart)
        : goOn(trip.cart);
    },
  };
};
