import TranslateManager from '#/config/TranslateManager';
import type { FormValues } from '#/models/forms/valuePath';
import { WRONG_PASSWORD_CODES } from '#/services/signInErrorCodes';
import { clearLogInError } from '#/store/api/profileActions';
import { signUpUserProfileErrorHandle } from '#/store/api/accountActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const { get } = TranslateManager;

/**
 * Codes with which the server rejects the sign-in of an existing member: the password is wrong, or
 * the email address is not confirmed.
 */
const EXISTING_MEMBER_CODES = [...WRONG_PASSWORD_CODES, '15330708'];

interface ErrorMessage {
  title: string;
  text: string;
}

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
    dispatch(clearLogInError());
    if (isFailure(result) && EXISTING_MEMBER_CODES.includes(String(result.incident.code))) {
      return { title: get('NATIVE_REGISTER_EXISTS'), text: get('NATIVE_REGISTER_EXISTS_TEXT') };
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
