import { UserProfileSignUpResponse } from '#/models/profile/profileResponses';
import { ApiService } from '#/services/ApiService';
import type { SignUpFields } from '#/services/api/account';
import { getIncidentFromAPI, isServerUnavailable } from '#/services/incidents';
import { encrypt } from '#/services/passwordCipher';
import { UNKNOWN_MEMBER_CODES } from '#/services/signInErrorCodes';
import { ActionTypes, type StoreAccess } from '#/store/asyncActions';
import { checkIsGuest } from '#/store/sessionSelectors';

import { retryable, withFailureHandler } from './asyncHelpers';
import { retrieveErrorMessage } from './contentActions';
import { setSavedLogInData } from './profileActions';

/** Where every new member begins, as the profile API calls it. */
const FIRST_TIER = 'Clásico';

export const passwordRecoveryUserProfile = retryable(
  (storefront: string, accountNumber: string) => ({
    type: ActionTypes.PASSWORD_RECOVERY_USER_PROFILE,
    storefront,
    accountNumber,
    getPromise: () => ApiService.passwordRecoveryUserProfile(storefront, accountNumber),
  }),
);

/** E-mail addresses whose registration was not answered: the airline may have the member all the same. */
const unconfirmedEmails = new Set<unknown>();

/** Who has registered already can sign in with what was typed, and so learns the number that was lost. */
const findRegistered = async (storefront: string, { email, password }: SignUpFields) => {
  try {
    const { userProfile } = await ApiService.signInUserProfile(
      storefront,
      String(email),
      String(password),
    );
    return new UserProfileSignUpResponse({ accountNumber: userProfile?.ffNumber });
  } catch (failure) {
    if (UNKNOWN_MEMBER_CODES.includes(String(getIncidentFromAPI(failure).code))) return undefined;
    throw failure;
  }
};

/** Makes a member, once. */
const register = async (storefront: string, params: SignUpFields) => {
  const registered =
    unconfirmedEmails.has(params.email) && (await findRegistered(storefront, params));
  if (registered) return registered;
  try {
    return await ApiService.signUpUserProfile(storefront, params);
  } catch (failure) {
    if (isServerUnavailable(getIncidentFromAPI(failure))) unconfirmedEmails.add(params.email);
    throw failure;
  }
};

/** The new member is remembered, so that the success page can sign in without asking again. */
export const signUpUserProfile = (storefront: string, params: SignUpFields) => ({
  type: ActionTypes.SIGN_UP_USER_PROFILE,
  failureShownBy: 'screen' as const,
  storefront,
  /** What the report of the registration tells of the new member. */
  registration: { dateOfBirth: params.dateOfBirth, gender: params.gender, tier: FIRST_TIER },
  getPromise: async (_state: unknown, { dispatch, getState }: StoreAccess) => {
    const answer = await register(storefront, params);
    // Whoever has not waited for it may be signed in with another account by now.
    if (answer.isSuccess && answer.accountNumber && checkIsGuest(getState())) {
      dispatch(
        setSavedLogInData({
          accountNumber: String(answer.accountNumber),
          password: await encrypt(String(params.password ?? '')),
          remember: false,
          userName: String(params.firstName ?? ''),
        }),
      );
    }
    return answer;
  },
});

/** The words for a failed registration, or the server's own where the content service has none. */
async function getFailureText(error: unknown, language: string) {
  const { code, errorMsg } = getIncidentFromAPI(error);
  try {
    const { errorMessages } = await retrieveErrorMessage(code, language).getPromise();
    const message = errorMessages?.[0]?.errorMessage;
    if (message) return { msg: message.copy, code: message.identifier ?? code };
  } catch {
    // The server's own words do.
  }
  return { msg: errorMsg ?? '', code };
}

/** A registration whose failure the form shows by itself. */
export const signUpUserProfileErrorHandle = (storefront: string, params: SignUpFields) =>
  withFailureHandler(signUpUserProfile(storefront, params), {
    onFailure: async ({ error, state, store }) => {
      const { language } = state.language;
      store.dispatch({
        type: ActionTypes.SIGN_UP_USER_PROFILE.FAIL,
        error: await getFailureText(error, language),
      });
    },
  });
