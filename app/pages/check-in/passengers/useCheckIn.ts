import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { getLegRoute } from '#/analytics/legParameters';
import type { StepControl, StepTrip } from '#/components/step';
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

type ClickType = 'Continuar' | 'Cancelar';

/**
 * Controls which travelers are selected, and continues to the next step. First it shows the
 * requirements of the destination, once for each selection.
 */
export const useCheckIn = (step: StepControl, selection?: PassengerSelectionData) => {
  const dispatch = useDispatch<AppDispatch>();
  const hasMetRequirements = useRef(false);
  const { trip, props } = step;
  const title = TranslateManager.get('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN');

  const continueWithCart = (cart: CartPNR) => {
    const { attestationInfo } = selection ?? {};
    const needsHealthDeclaration =
      props.flowObject.name === FlowNames.CHECKIN &&
      cart.showAttestation &&
      attestationInfo &&
      attestationInfo.attestationOff !== 'true';
    // The declarations decide who may travel, and save the cart themselves.
    if (needsHealthDeclaration) return step.next({ cart, attestationInfo });
    return step.saveAndContinue(cart);
  };

  const closeAndContinue = async (modalId: string, cart: CartPNR) => {
    hasMetRequirements.current = true;
    await NavigationService.dismissModal(modalId);
    await continueWithCart(cart);
  };

  const trackUsaEntry = (clickType: ClickType, cart: CartPNR) =>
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

  const openUsaEntry = (modalId: string, cart: CartPNR) =>
    NavigationService.push(modalId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM,
      title,
      passProps: {
        travelers: cart.getTravelersSelectedToCheckin(),
        onAccept: (ids: readonly string[], componentId: string) => {
          const updatedCart = cart.updateCartTravelersCovidRestrictionConfirmedStatus(
            cart
              .getAllTravelers()
              .toArray()
              .map(({ id = '' }) => ({ id, covidRestrictionStatus: ids.includes(id) })),
          );
          step.updateLocalCart(updatedCart);
          trackUsaEntry('Continuar', updatedCart);
          return closeAndContinue(componentId, updatedCart);
        },
        onCancel: (_ids: readonly string[], componentId: string) => {
          trackUsaEntry('Cancelar', cart);
          return NavigationService.pop(componentId);
        },
      },
    });

  const showRequirements = ({ leg, cart }: StepTrip) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS,
      title,
      passProps: {
        leg,
        documents: selection?.documents ?? [],
        travelers: getTravelersAtAirport(cart),
        shouldShowBoardingProcessInfo: cart.travelerInfo.some(
          ({ checkinStatus }) => !checkinStatus,
        ),
        onAccept: (componentId) =>
          cart.showCovidRestrictionForm
            ? openUsaEntry(componentId, cart)
            : closeAndContinue(componentId, cart),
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
        ? showRequirements(trip)
        : continueWithCart(trip.cart);
    },
  };
};
