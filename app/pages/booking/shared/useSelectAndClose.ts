import { useEffect, useRef } from 'react';

import { NavigationService } from '#/config/NavigationService';
import { useScreenId } from '#/platform/navigation';

const CLOSE_DELAY_MS = 500;

/**
 * Returns a function that passes on the first selection, and then closes the modal. The delay lets
 * the user see the selection.
 */
export const useSelectAndClose = <Selection>(
  onSelect: (selection: Selection) => void,
  delayMs = CLOSE_DELAY_MS,
) => {
  const componentId = useScreenId();
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closeTimer.current), []);
  return (selection: Selection): void => {
    if (closeTimer.current) return;
    closeTimer.current = setTimeout(
      () => void NavigationService.dismissModal(componentId),
      delayMs,
    );
    onSelect(selection);
  };
};
