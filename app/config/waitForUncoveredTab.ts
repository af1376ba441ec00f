import { Navigation } from '#/platform/navigation';
import { isTyping } from '#/platform/typing';

/** Until it is looked again whether somebody is busy, in milliseconds. */
const POLL_INTERVAL_MS = 1000;

const isBusy = (): boolean => isTyping() || Navigation.isRootCovered() || Navigation.canGoBack();

/** Settles once somebody looks at a tab, with nothing open over it: then they can be asked what nobody has called for. */
export const waitForUncoveredTab = async (): Promise<void> => {
  while (isBusy()) await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
};
