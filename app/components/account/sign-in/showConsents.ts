import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { Navigation } from '#/platform/navigation';
import { isTyping } from '#/platform/typing';
import type { AppThunk } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

/** Until it is looked again whether somebody is busy, in milliseconds. */
const NEXT_LOOK = 1000;

/** Asks for new terms in place of everything else: there is no way around them but signing out. */
export const showConsents = (): void => {
  const component = {
    name: ScreenNames.TERMS_AND_CONTITIONS,
    options: { topBar: { visible: false } },
  };
  void Navigation.setRoot({ root: { stack: { children: [{ component }] } } });
};

/** Asks for the terms that a member owes over what is open, and not while somebody is busy there. */
export const askForConsents = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const member = getMemberNumber(getState());
  while (isTyping() || Navigation.isCovered()) {
    await new Promise((resolve) => setTimeout(resolve, NEXT_LOOK));
  }
  if (!member || getMemberNumber(getState()) !== member) return;
  await NavigationService.showModal({ screen: ScreenNames.TERMS_AND_CONTITIONS });
};
