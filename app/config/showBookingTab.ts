import { NavigationService } from './NavigationService';
import { MAIN_STACK, TabIndex } from './tabs';

/** Leads to the search for a flight. */
export const showBookingTab = (): void =>
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.BOOK_A_FLIGHT });
