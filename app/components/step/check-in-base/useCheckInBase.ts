import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { NavigationService } from '#/config/NavigationService';
import { useScreenEvents } from '#/platform/navigation';
import type { TrackingAction } from '#/store/tracking/TrackingActions';

import { askToClose } from './askToClose';

interface CheckInStep {
  /** The step's name in analytics. */
  pageName: string;
  componentId: string;
  dispatch: (action: TrackingAction) => unknown;
}

/**
 * Lets a check-in step ask before its cross closes all modals, and reports the time spent on it. The
 * step declares `navigatorButtons = closeWithQuestion`.
 */
export const useCheckInBase = ({ pageName, componentId, dispatch }: CheckInStep): void => {
  useVisitReport({ screenName: pageName, componentId, dispatch });
  useScreenEvents(componentId, {
    navigationButtonPressed: (press) => askToClose(press, NavigationService.dismissAllModals),
  });
};
