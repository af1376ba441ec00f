import { isComingFromBookingFlow } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';

/**
 * Closes the last screen of a flow. If the flow began on the confirmation of a booking, that closes,
 * too.
 */
export const closeFlow = (componentId: string, flow?: { readonly name: string } | null): void =>
  void (isComingFromBookingFlow(flow)
    ? NavigationService.dismissAllModals()
    : NavigationService.dismissModal(componentId));
