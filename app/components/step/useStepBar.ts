import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import { askToLeave } from '#/config/askToLeave';
import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { closeNavigationButton } from '#/config/tabs';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { type ButtonPress, useHold, useScreenEvents } from '#/platform/navigation';
import { getLanguage } from '#/store/sessionSelectors';

import type { FramedProps } from './useCartSaving';

export interface StepBar {
  /** In place of the title that goes with the screen's name. */
  title?: TranslationKey;
  /** What the cross closes after a question; a step with null has none. Usually its own modal. */
  cross?: 'step' | 'all' | null;
  /** Nothing was changed yet: whoever leaves is asked nothing. */
  isUntouched?: boolean;
}

/** Start-up's listener does not know it: the step asks first. */
const CLOSE_BUTTON = 'crossWithAlert';

/** The top bar of a step: its title, and the cross that asks whether to leave what is begun. */
export const useStepBar = (props: FramedProps, options: StepBar): void => {
  const { title, cross = 'step', isUntouched = false } = options;
  const { componentId, flowObject, pageName } = props;
  const language = useSelector(getLanguage);
  const setBar = useEffectEvent(() => {
    const own = title ?? (`NATIVE_PAGETITLE_${pageName}` as TranslationKey);
    NavigationService.setTitle(componentId, {
      title: TranslateManager.get(
        isManageBooking(flowObject) && !title ? 'NATIVE_MANAGEBOOKING_PAGETITLE' : own,
      ),
      params: cross
        ? { rightButtons: [{ ...closeNavigationButton, id: CLOSE_BUTTON }] }
        : undefined,
    });
  });
  useEffect(() => setBar(), [language]);
  useHold(cross !== null && !isUntouched && 'begun');

  useScreenEvents(componentId, {
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId !== CLOSE_BUTTON) return;
      const leave = () =>
        void (cross === 'all'
          ? NavigationService.dismissAllModals()
          : NavigationService.dismissModal(componentId));
      if (isUntouched) leave();
      else askToLeave(leave);
    },
  });
};
