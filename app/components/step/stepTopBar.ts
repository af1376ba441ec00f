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
  title?: TranslationKey;
  showClose?: boolean;
}

/**
 * The listener in `app/start/Main.ts` closes a modal at once when the button's id is "cross". This
 * id is different, so that the step can ask the user first.
 */
const CLOSE_BUTTON = 'crossWithAlert';

export const createStepTopBar =
  ({ title, showClose = true }: StepTopBarOptions = {}) =>
  ({ flowObject, pageName }: Pick<StepScreenProps, 'flowObject' | 'pageName'>) => {
    const defaultTitle = isManageBooking(flowObject)
      ? 'NATIVE_MANAGEBOOKING_PAGETITLE'
      : (`NATIVE_PAGETITLE_${pageName}` as TranslationKey);
    return {
      title: { text: TranslateManager.get(title ?? defaultTitle) },
      rightButtons: showClose ? [{ ...closeNavigationButton, id: CLOSE_BUTTON }] : undefined,
    };
  };

/**
 * Asks the user for confirmation before the step closes. While `isPristine` is true, it closes at
 * once.
 */
export const useStepCloseButton = (
  { componentId }: StepScreenProps,
  {
    isPristine = false,
    closesAllModals = false,
  }: Pick<StepOptions, 'isPristine' | 'closesAllModals'>,
): void => {
  usePreventDismiss(!isPristine && 'unsaved-changes');
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId !== CLOSE_BUTTON) return;
      const close = () =>
        void (closesAllModals
          ? NavigationService.dismissAllModals()
          : NavigationService.dismissModal(componentId));
      if (isPristine) close();
      else confirmExit(close);
    },
  });
};
