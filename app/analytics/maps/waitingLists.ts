import type { RootState } from '#/store/asyncActions';

import type { EventMap } from '../eventMap';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { EVENTS } = Tracking;

const OPEN = 'Standby reservation Open';
const CLOSED = 'Standby reservation Close';

const reportScreen = (standbyListAction: string) => (state: RootState) =>
  trackEvent(EVENTS.STANDBYLIST_SCREENS, EVENTS.STANDBYLIST_SCREENS, {
    standbyListAction,
    storefront: getStorefront(state),
  });

const reportClick = (state: RootState, click: Readonly<Record<string, string>>) =>
  trackEvent(EVENTS.STANDBYLIST_CLICK, EVENTS.STANDBYLIST_CLICK, {
    ...click,
    storefront: getStorefront(state),
  });

/** The button that opens a list or a pass, and the place where it stands. */
const reportButton =
  (standbyListSubAction: 'Boarding Pass' | 'View Waiting List', standbyListButton: string) =>
  (state: RootState) =>
    reportClick(state, { standbyListSubAction, standbyListButton });

const actionsMap = {
  WAITING_LIST_RESERVATION_OPEN_IMPRESSION: reportScreen(OPEN),
  WAITING_LIST_RESERVATION_OPEN_CLICK: (state, { payload }) =>
    reportClick(state, { standbyListAction: OPEN, standbyListSubAction: payload }),
  WAITING_LIST_RESERVATION_CLOSE_IMPRESSION: reportScreen(CLOSED),
  WAITING_LIST_RESERVATION_CLOSE_CLICK: (state, { payload }) =>
    reportClick(state, { standbyListAction: CLOSED, standbyListSubAction: payload }),
  WAITING_LIST_UPGRADE: reportScreen('Upgrade'),
  WAITING_LIST_STANBY: reportScreen('Standby'),

  WAITING_LIST_BOARDING_PASS_HOME: reportButton('Boarding Pass', 'Home'),
  WAITING_LIST_BOARDING_PASS_CHECKIN: reportButton('Boarding Pass', 'Check-in Done'),
  WAITING_LIST_BOARDING_PASS_MYTRIPS: reportButton('Boarding Pass', EVENTS.MY_TRIPS),
  WAITING_LIST_VIEW_LIST_HOME: reportButton('View Waiting List', 'Home'),
  WAITING_LIST_VIEW_LIST_CHECKIN: reportButton('View Waiting List', 'Check-in Done'),
  WAITING_LIST_VIEW_LIST_MYTRIPS: reportButton('View Waiting List', EVENTS.MY_TRIPS),

  BOARDING_PASS_HOME_VIEW: (state, { payload }) =>
    trackEvent(EVENTS.BOARDING_PASS_VIEW, EVENTS.BOARDING_PASS_VIEW, {
      storefront: getStorefront(state),
      ...payload,
    }),
} satisfies EventMap;

export default actionsMap;
