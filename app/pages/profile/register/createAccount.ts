import type { ErrorMessage } from '#/components/account/sign-in/TryAgainOverlay';
import TranslateManager from '#/config/TranslateManager';
import type { FormValues } from '#/models/forms/valuePath';
import { WRONG_PASSWORD_CODES } from '#/services/signInErrorCodes';
import { signUpUserProfileErrorHandle } from '#/store/api/accountActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { clearLogInError } from '#/store/profile/profileActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const { get } = TranslateManager;

/**
 * Codes with which the server rejects an existing member: the email address has an account, the
 * password is wrong, or the email address is not confirmed.
 */
const EXISTING_MEMBER_CODES = ['500003', ...WRONG_PASSWORD_CODES, '15330708'];

/**
 * Resolves with a message if it fails, and clears the error in the store, so that the sign-in
 * screen does not show it too.
 */
export const createAccount =
  (values: FormValues): AppThunk<Promise<ErrorMessage | undefined>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const result = await dispatch(signUpUserProfileErrorHandle(storefront, values));
    if (!isFailure(result) && result.isSuccess) {
      dispatch(TrackingActions.trackEventRegisterProfile());
      return undefined;
    }
    const { msg } = getState().profile.error;
    const code = String(isFailure(result) ? result.incident.code : result.errorCode);
    dispatch(clearLogInError());
    if (EXISTING_MEMBER_CODES.includes(code)) {
      return {
        title: get('NATIVE_REGISTER_EXISTS'),
        text: get('NATIVE_REGISTER_EXISTS_TEXT'),
        isAlreadyMember: true,
      };
    }
    // Without a response, the account may have been created.
    if (isFailure(result) && result.incident.status === undefined) {
      return { title: get('NATIVE_REGISTER_UNANSWERED'), text: get('NATIVE_REGISTER_MAY_EXIST') };
    }
    return {
      title: get('NATIVE_REGISTER_REFUSED'),
      text: msg || get('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER'),
    };
  };
