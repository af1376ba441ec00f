import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { passwordRecoveryUserProfile } from '#/store/api/accountActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { LoginEventLabels } from '#/store/signOut';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** Has the airline mail a new password, and tells the member where to look for it or what is wrong. */
export const sendPasswordEmail =
  (accountNumber: string, componentId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    dispatch(
      TrackingActions.trackEventLogin({
        screenName: 'recover-password',
        actionType: LoginEventLabels.FORGOT_PASSWORD,
      }),
    );
    const answer = await dispatch(passwordRecoveryUserProfile(storefront, accountNumber));
    // The app itself tells of a failed request.
    if (isFailure(answer)) return;

    const { isSuccess, maskedEmail, errorDescription } = answer;
    if (!isSuccess) {
      void showMessage(TranslateManager.get('NATIVE_RECOVERPASSWORD_REFUSED'), errorDescription);
      return;
    }
    await showMessage(
      TranslateManager.get('NATIVE_RECOVERPASSWORD_SENT'),
      maskedEmail
        ? TranslateManager.get('NATIVE_PASSWORD_RECOVER_EMAIL_SENT', { email: maskedEmail })
        : undefined,
    );
    await NavigationService.dismissModal(componentId);
  };
