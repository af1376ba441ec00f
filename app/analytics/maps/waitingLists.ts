import type { RootState } from '#/store/asyncActions';

import type { EventMap } from '../eventMap';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { EVENTS } = Tracking;

const OPEN = 'Standby reservation Open';
const CLOSED = 'Standby reservation Close';

const createScreenTracker = (standbyListAction: string) => (state: RootState) =>
  trackEvent(EVENTS.STANDBYLIST_SCREENS, EVENTS.STANDBYLIST_SCREENS, {
    standbyListAction,
    storefront: getStorefront(state),
  });

const trackClick = (state: RootState, click: Readonly<Record<string, string>>) =>
  trackEvent(EVENTS.STANDBYLIST_CLICK, EVENTS.STANDBYLIST_CLICK, {
    ...click,
    storefront: getStorefront(state),
  });

const createButtonTracker =
  (standbyListSubAction: 'Boarding Pass' | 'View Waiting List', standbyListButton: string) =>
  (state: RootState) =>
    trackClick(state, { standbyListSubAction, standbyListButton });

const actionsMap = {
  WAITING_LIST_RESERVATION_OPEN_IMPRESSION: createScreenTracker(OPEN),
  WAITING_LIST_RESERVATION_OPEN_CLICK: (state, { payload }) =>
    trackClick(state, { standbyListAction: OPEN, standbyListSubAction: payload }),
  WAITING_LIST_RESERVATION_CLOSE_IMPRESSION: createScreenTracker(CLOSED),
  WAITING_LIST_RESERVATION_CLOSE_CLICK: (state, { payload }) =>
    trackClick(state, { standbyListAction: CLOSED, standbyListSubAction: payload }),
  WAITING_LIST_UPGRADE: createScreenTracker('Upgrade'),
  WAITING_LIST_STANBY: createScreenTracker('Standby'),

  WAITING_LIST_BOARDING_PASS_HOME: createButtonTracker('Boarding Pass', 'Home'),
  WAITING_LIST_BOARDING_PASS_CHECKIN: createButtonTracker('Boarding Pass', 'Check-in Done'),
  WAITING_LIST_BOARDING_PASS_MYTRIPS: createButtonTracker('Boarding Pass', EVENTS.MY_TRIPS),
  WAITING_LIST_VIEW_LIST_HOME: createButtonTracker('View Waiting List', 'Home'),
  WAITING_LIST_VIEW_LIST_CHECKIN: createButtonTracker('View Waiting List', 'Check-in Done'),
  WAITING_LIST_VIEW_LIST_MYTRIPS: createButtonTracker('View Waiting List', EVENTS.MY_TRIPS),

  BOARDING_PASS_HOME_VIEW: (state, { payload }) =>
    trackEvent(EVENTS.BOARDING_PASS_VIEW, EVENTS.BOARDING_PASS_VIEW, {
      storefront: getStorefront(state),
      ...payload,
    }),
} satisfies EventMap;

export default actionsMap;
