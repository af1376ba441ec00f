import { NavigationService } from './NavigationService';
import { ScreenNames } from './ScreenNames';
import { MAIN_STACK, tabs } from './tabs';

const { index: tabIndex } = tabs.find(
  ({ screen }) => screen === ScreenNames.BOOKING_BOOK_A_FLIGHT,
)!;

/** Leads to the search for a flight. */
export const showBookingTab = (): void => NavigationService.switchToTab(MAIN_STACK, { tabIndex });
