import { NavigationService } from './NavigationService';
import { BottomTabIds, MAIN_STACK, TabIndex } from './tabs';

/**
 * "Multi-city" opens the airline's website on top of the flight search. This returns to the search.
 */
export const popToSearch = (): void => {
  NavigationService.popToRoot(BottomTabIds.BOOK_A_FLIGHT).catch(() => {});
};

export const showBookingTab = (): void => {
  popToSearch();
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.BOOK_A_FLIGHT });
};
