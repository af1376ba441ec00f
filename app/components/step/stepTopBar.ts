import { confirmExit } from '#/config/confirmExit';
import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { closeNavigationButton } from '#/config/tabs';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { type ButtonPress, usePreventDismiss, useScreenEvents } from '#/platform/navigation';

import type { StepScreenProps } from './useStepSaver';
import type { StepOptions } from './useStep';

interface StepTopBarOptions {
  /** In place of the title that goes with the screen's name. */
  title?: TranslationKey;
  showClose?: boolean;
}

/** Start-up's listener does not know it: the step asks first. */
const CLOSE_BUTTON = 'crossWithAlert';

/** The top bar of a step, which it declares as its `navigatorButtons`: its title, and the cross that closes its modal. */
export const createStepTopBar =
  ({ title, showClose = true }: StepTopBarOptions = {}) =>
  ({ flowObject, pageName }: Pick<StepScreenProps, 'flowObject' | 'pageName'>) => {
    const usual = isManageBooking(flowObject)
      ? 'NATIVE_MANAGEBOOKING_PAGETITLE'
      : (`NATIVE_PAGETITLE_${pageName}` as TranslationKey);
    return {
      title: { text: TranslateManager.get(title ?? usual) },
      rightButtons: showClose ? [{ ...closeNavigationButton, id: CLOSE_BUTTON }] : undefined,
    };
  };

/** Asks whether to leave what is begun. Where nothing was changed yet, `isPristine`, nobody is asked. */
export const useStepCloseButton = (
  { componentId }: StepScreenProps,
  {
    isPristine = false,
    closesAllModals = false,
  }: Pick<StepOptions, 'isPristine' | 'closesAllModals'>,
): void => {
  usePreventDismiss(!isPristine && 'begun');
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId !== CLOSE_BUTTON) return;
      const leave = () =>
        void (closesAllModals
          ? NavigationService.dismissAllModals()
          : NavigationService.dismissModal(componentId));
      if (isPristine) leave();
      else confirmExit(leave);
    },
  });
};
