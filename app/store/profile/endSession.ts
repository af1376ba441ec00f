import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';
import { broadcastToTabs } from '#/platform/other-tabs';
import { clearCookies } from '#/platform/web-page/clearCookies';
import type { AppThunk } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { getSessionMemberNumber } from '#/store/sessionSelectors';
import { removeEngagementUserProfile } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { sessionEnded } from './profileActions';

export const showAuthenticationFailedAlert = (): void =>
  showDialog({
    title: TranslateManager.get('NATIVE_AUTHENTICATION_FAILED_ALERT_TITLE'),
    message: TranslateManager.get('NATIVE_AUTHENTICATION_FAILED_ALERT_BODY'),
    buttons: [
      {
        text: TranslateManager.get('NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON'),
        onPress: () =>
          void NavigationService.showOverlay({ screen: ScreenNames.LOGIN_OVERLAY, passProps: {} }),
      },
      { text: TranslateManager.get('NATIVE_BOOKING_LOGIN_MODAL_CANCEL'), isCancel: true },
    ],
  });

/**
 * Signs out a member whose session cannot continue, and shows an alert. The trips stay. If the
 * server has rejected the password, the other browser tabs end their session, too. Otherwise they
 * may still have the password, and continue.
 */
export const endSession =
  ({ isPasswordRefused = true } = {}): AppThunk =>
  (dispatch, getState) => {
    const member = getSessionMemberNumber(getState());
    dispatch(sessionEnded(member));
    if (member && isPasswordRefused)
      void flushPersistedState().then(() => broadcastToTabs('session-over'));
    clearCookies();
    dispatch(removeEngagementUserProfile());
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    // A payment that fails for this reason says so itself, and that nothing was charged.
    if (Navigation.getDismissBlocker() !== 'payment-running') showAuthenticationFailedAlert();
  };
