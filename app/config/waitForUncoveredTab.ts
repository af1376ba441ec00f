import { Navigation } from '#/platform/navigation';
import { isTyping } from '#/platform/typing';

const POLL_INTERVAL_MS = 1000;

const isBusy = (): boolean => isTyping() || Navigation.isRootCovered() || Navigation.canGoBack();

/**
 * Resolves when the user sees a tab with nothing open above it, and is not typing. Then the app may
 * show a question that the user has not asked for.
 */
export const waitForUncoveredTab = async (): Promise<void> => {
  while (isBusy()) await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
};
