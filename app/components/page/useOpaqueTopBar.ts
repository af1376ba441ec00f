import { useLayoutEffect } from 'react';

import { colors } from '#/config/theme';
import { Navigation } from '#/platform/navigation';

/**
 * Gives a transparent top bar a color, for a message that replaces the image behind the bar: the
 * title and the buttons are white.
 */
export const useOpaqueTopBar = (componentId: string): void =>
  useLayoutEffect(() => {
    if (Navigation.getTopBarColor(componentId) !== colors.TRANSPARENT) return undefined;
    const setColor = (color: string) =>
      Navigation.mergeOptions(componentId, { topBar: { background: { color } } });
    setColor(colors.QV_LIGHT_BLUE);
    return () => setColor(colors.TRANSPARENT);
  }, [componentId]);
