import { NavigationService } from './NavigationService';
import { BottomTabIds, MAIN_STACK, TabIndex } from './tabs';

/** Closes the airline's site, to which "Multi-city" leads, over the search for a flight. */
export const popToSearch = (): void => {
  // Before the tabs stand, nothing lies over it.
  NavigationService.popToRoot(BottomTabIds.BOOK_A_FLIGHT).catch(() => {});
};

/** Leads to the search for a flight. */
export const showBookingTab = (): void => {
  popToSearch();
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.BOOK_A_FLIGHT });
};
