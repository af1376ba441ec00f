import { useMemo } from 'react';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import type { ScreenName } from '#/config/ScreenNames';

import type { StepScreenProps } from './useStepSaver';

/**
 * Loads the next two screens before they are needed: the checkout is skipped when there is nothing
 * to pay.
 */
export const usePreloadNextSteps = ({ flowObject, pageName }: StepScreenProps): void => {
  const screens = useMemo(() => {
    const next = flowObject.getNextPageFlowByPath(pageName);
    const pages = [next, next && flowObject.getNextPageFlowByPageFlow(next)];
    return pages.flatMap((page) => (page ? [page.path as ScreenName] : []));
  }, [flowObject, pageName]);
  usePreloadScreens(screens);
};
