import { UserProfileSignUpResponse } from '#/models/profile/profileResponses';
import { ApiService } from '#/services/ApiService';
import type { SignUpFields } from '#/services/api/account';
import { getIncidentFromAPI, isServerUnavailable } from '#/services/incidents';
import { encrypt } from '#/services/passwordCipher';
import { UNKNOWN_MEMBER_CODES } from '#/services/signInErrorCodes';
import { ActionTypes, type StoreAccess } from '#/store/asyncActions';
import { setSavedLogInData } from '#/store/profile/profileActions';
import { checkIsGuest } from '#/store/sessionSelectors';

import { retryable, withFailureHandler } from './asyncHelpers';
import { retrieveErrorMessage } from './contentActions';

const FIRST_TIER = 'Clásico';

export const passwordRecoveryUserProfile = retryable(
  (storefront: string, accountNumber: string) => ({
    type: ActionTypes.PASSWORD_RECOVERY_USER_PROFILE,
    storefront,
    accountNumber,
    getPromise: () => ApiService.passwordRecoveryUserProfile(storefront, accountNumber),
  }),
);

/**
 * Email addresses whose registration got no response. The server may have created the member all
 * the same.
 */
const unconfirmedEmails = new Set<unknown>();

/**
 * Finds out whether a registration without a response has succeeded: if so, the member can sign in.
 * This also returns the member number, which the lost response contained.
 */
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

export const signUpUserProfile = (storefront: string, params: SignUpFields) => ({
  type: ActionTypes.SIGN_UP_USER_PROFILE,
  failureShownBy: 'screen' as const,
  storefront,
  registration: { dateOfBirth: params.dateOfBirth, gender: params.gender, tier: FIRST_TIER },
  getPromise: async (_state: unknown, { dispatch, getState }: StoreAccess) => {
    const response = await register(storefront, params);
    // The user may have signed in with another account meanwhile.
    if (response.isSuccess && response.accountNumber && checkIsGuest(getState())) {
      dispatch(
        setSavedLogInData({
          accountNumber: String(response.accountNumber),
          password: await encrypt(String(params.password ?? '')),
          remember: false,
          userName: String(params.firstName ?? ''),
        }),
      );
    }
    return response;
  },
});

async function getFailureText(error: unknown, language: string) {
  const { code, errorMsg } = getIncidentFromAPI(error);
  try {
    const { errorMessages } = await retrieveErrorMessage(code, language).getPromise();
    const message = errorMessages?.[0]?.errorMessage;
    if (message) return { msg: message.copy, code: message.identifier ?? code };
  } catch {
    // Use the server's text.
  }
  return { msg: errorMsg ?? '', code };
}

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
