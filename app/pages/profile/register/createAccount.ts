import TranslateManager from '#/config/TranslateManager';
import type { FormValues } from '#/models/forms/valuePath';
import { clearLogInError } from '#/store/api/profileActions';
import { signUpUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const ANY_FAILURE = 'NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER';

/**
 * Makes a new member. The sign-in screen below congratulates; a refusal is answered in words, and the
 * sign-in screen hears nothing of it.
 */
export const createAccount =
  (values: FormValues): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const answer = await dispatch(signUpUserProfileErrorHandle(storefront, values));
    if (!isFailure(answer) && answer.isSuccess) {
      dispatch(TrackingActions.trackEventRegisterProfile());
      return undefined;
    }
    const { msg } = getState().profile.error;
    dispatch(clearLogInError());
    // Where the airline has not answered, the words are the device's own.
    const isAnswered = !isFailure(answer) || answer.incident.status !== undefined;
    return (isAnswered && msg) || TranslateManager.get(ANY_FAILURE);
  };
