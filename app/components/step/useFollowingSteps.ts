import { useMemo } from 'react';

import { useNextScreens } from '#/components/page/useNextScreens';
import type { ScreenName } from '#/config/ScreenNames';

import type { FramedProps } from './useCartSaving';

/** Loads what follows a step before it is needed: also the one after the next, as a checkout without a price is passed over. */
export const useFollowingSteps = ({ flowObject, pageName }: FramedProps): void => {
  const screens = useMemo(() => {
    const next = flowObject.getNextPageFlowByPath(pageName);
    const pages = [next, next && flowObject.getNextPageFlowByPageFlow(next)];
    return pages.flatMap((page) => (page ? [page.path as ScreenName] : []));
  }, [flowObject, pageName]);
  useNextScreens(screens);
};
