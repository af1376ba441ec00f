import { askToLeave } from '#/config/askToLeave';
import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { closeNavigationButton } from '#/config/tabs';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { type ButtonPress, useHold, useScreenEvents } from '#/platform/navigation';

import type { FramedProps } from './useCartSaving';
import type { StepOptions } from './useStep';

interface StepBar {
  /** In place of the title that goes with the screen's name. */
  title?: TranslationKey;
  hasCross?: boolean;
}

/** Start-up's listener does not know it: the step asks first. */
const CLOSE_BUTTON = 'crossWithAlert';

/** The top bar of a step, which it declares as its `navigatorButtons`: its title, and the cross that closes its modal. */
export const stepBar =
  ({ title, hasCross = true }: StepBar = {}) =>
  ({ flowObject, pageName }: Pick<FramedProps, 'flowObject' | 'pageName'>) => {
    const usual = isManageBooking(flowObject)
      ? 'NATIVE_MANAGEBOOKING_PAGETITLE'
      : (`NATIVE_PAGETITLE_${pageName}` as TranslationKey);
    return {
      title: { text: TranslateManager.get(title ?? usual) },
      rightButtons: hasCross ? [{ ...closeNavigationButton, id: CLOSE_BUTTON }] : undefined,
    };
  };

/** Asks whether to leave what is begun. Where nothing was changed yet, `isUntouched`, nobody is asked. */
export const useCross = (
  { componentId }: FramedProps,
  { isUntouched = false, closesAll = false }: Pick<StepOptions, 'isUntouched' | 'closesAll'>,
): void => {
  useHold(!isUntouched && 'begun');
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId !== CLOSE_BUTTON) return;
      const leave = () =>
        void (closesAll
          ? NavigationService.dismissAllModals()
          : NavigationService.dismissModal(componentId));
      if (isUntouched) leave();
      else askToLeave(leave);
    },
  });
};
