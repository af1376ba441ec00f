import TranslateManager from '#/config/TranslateManager';
import type { FormValues } from '#/models/forms/valuePath';
import { WRONG_PASSWORD_CODES } from '#/services/signInErrorCodes';
import { clearLogInError } from '#/store/api/profileActions';
import { signUpUserProfileErrorHandle } from '#/store/api/accountActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const { get } = TranslateManager;

/** So the airline refuses to sign in a member who is there: the password is another one, or the address to be confirmed. */
const EXISTING_MEMBER_CODES = [...WRONG_PASSWORD_CODES, '15330708'];

interface ErrorMessage {
  title: string;
  text: string;
}

/**
 * Makes a new member. The sign-in screen below congratulates; a problem is answered in words, and the
 * sign-in screen hears nothing of it.
 */
export const createAccount =
  (values: FormValues): AppThunk<Promise<ErrorMessage | undefined>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const answer = await dispatch(signUpUserProfileErrorHandle(storefront, values));
    if (!isFailure(answer) && answer.isSuccess) {
      dispatch(TrackingActions.trackEventRegisterProfile());
      return undefined;
    }
    const { msg } = getState().profile.error;
    dispatch(clearLogInError());
    if (isFailure(answer) && EXISTING_MEMBER_CODES.includes(String(answer.incident.code))) {
      return { title: get('NATIVE_REGISTER_EXISTS'), text: get('NATIVE_REGISTER_EXISTS_TEXT') };
    }
    // Where no answer has come, the account may be there all the same.
    if (isFailure(answer) && answer.incident.status === undefined) {
      return { title: get('NATIVE_REGISTER_UNANSWERED'), text: get('NATIVE_REGISTER_MAY_EXIST') };
    }
    return {
      title: get('NATIVE_REGISTER_REFUSED'),
      text: msg || get('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER'),
    };
  };
