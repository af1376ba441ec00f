import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { passwordRecoveryUserProfile } from '#/store/api/accountActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { LoginEventLabels } from '#/store/profile/signOut';
import { TrackingActions } from '#/store/tracking/TrackingActions';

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
    const result = await dispatch(passwordRecoveryUserProfile(storefront, accountNumber));
    // The error overlay shows a failed request.
    if (isFailure(result)) return;

    const { isSuccess, maskedEmail, errorDescription } = result;
    if (!isSuccess || errorDescription) {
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
