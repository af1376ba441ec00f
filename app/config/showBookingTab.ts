import { NavigationService } from './NavigationService';
import { ScreenNames } from './ScreenNames';
import { MAIN_STACK, tabs } from './tabs';

export const { index: BOOKING_TAB } = tabs.find(
  ({ screen }) => screen === ScreenNames.BOOKING_BOOK_A_FLIGHT,
)!;

/** Leads to the search for a flight. */
export const showBookingTab = (): void =>
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: BOOKING_TAB });
