import { useRef } from 'react';

import { NavigationService } from '#/config/NavigationService';
import { formatVisit } from '#/config/visitTime';
import { now } from '#/platform/clock';
import { useScreenEvents } from '#/platform/navigation';
import { type TrackingAction, TrackingActions } from '#/store/tracking/TrackingActions';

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
  const enteredAt = useRef(0);
  useScreenEvents(componentId, {
    componentDidAppear: () => {
      enteredAt.current = now().getTime();
    },
    componentDidDisappear: () => {
      const time = formatVisit(now().getTime() - enteredAt.current);
      dispatch(TrackingActions.trackEventScreenViews({ screenName: pageName, time }));
    },
    navigationButtonPressed: (press) => askToClose(press, NavigationService.dismissAllModals),
  });
};
