import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { waitForUncoveredTab } from '#/config/waitForUncoveredTab';
import { Navigation } from '#/platform/navigation';
import type { AppThunk } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

export const showConsentsAsRoot = (): void => {
  const component = {
    name: ScreenNames.TERMS_AND_CONTITIONS,
    options: { topBar: { visible: false } },
  };
  void Navigation.setRoot({ root: { stack: { children: [{ component }] } } });
};

export const promptForConsents = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const member = getMemberNumber(getState());
  await waitForUncoveredTab();
  if (!member || getMemberNumber(getState()) !== member) return;
  await NavigationService.showModal({ screen: ScreenNames.TERMS_AND_CONTITIONS });
};
