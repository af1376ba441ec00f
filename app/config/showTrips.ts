import { NavigationService } from './NavigationService';
import { BottomTabIds, MAIN_STACK, TabIndex } from './tabs';

/** Selects My trips below the modals, which stay open. */
export const showTripsTab = (): void => {
  void NavigationService.popToRoot(BottomTabIds.MY_TRIPS);
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
};

export const showTrips = (): Promise<unknown> => {
  showTripsTab();
  return NavigationService.dismissAllModals();
};
