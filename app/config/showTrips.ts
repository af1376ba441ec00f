import { NavigationService } from './NavigationService';
import { BottomTabIds, MAIN_STACK, TabIndex } from './tabs';

export const showTrips = (): Promise<unknown> => {
  void NavigationService.popToRoot(BottomTabIds.MY_TRIPS);
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
  return NavigationService.dismissAllModals();
};
