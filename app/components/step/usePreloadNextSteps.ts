import { useMemo } from 'react';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import type { ScreenName } from '#/config/ScreenNames';

import type { StepScreenProps } from './useStepSaver';

/** Loads what follows a step before it is needed: also the one after the next, as a checkout without a price is passed over. */
export const usePreloadNextSteps = ({ flowObject, pageName }: StepScreenProps): void => {
  const screens = useMemo(() => {
    const next = flowObject.getNextPageFlowByPath(pageName);
    const pages = [next, next && flowObject.getNextPageFlowByPageFlow(next)];
    return pages.flatMap((page) => (page ? [page.path as ScreenName] : []));
  }, [flowObject, pageName]);
  usePreloadScreens(screens);
};
