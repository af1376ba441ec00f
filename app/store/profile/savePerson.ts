import { applyPersonForm } from '#/models/person/applyPersonForm';
import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import { profileFields } from '#/models/person/profileFields';
import {
  type AccountEditRecord,
  UserProfileEditAccountUIModel,
} from '#/models/profile/UserProfileEditAccountUIModel';
import {
  type PassengerRecord,
  UserProfilePassengerUIModel,
} from '#/models/profile/UserProfilePassengerUIModel';
import {
  addUserProfileTraveler,
  removeUserProfileTraveler,
  updateUserProfileTraveler,
  userProfileEditAccount,
} from '#/store/api/memberActions';
import {
  ActionTypes,
  type AppThunk,
  type AsyncAction,
  isFailure,
  type RootState,
} from '#/store/asyncActions';
import { ErrorActionTypes } from '#/store/errors/errorActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getMember } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { changeProfile } from './changeProfile';

interface SavedTraveler {
  nickname: string;
  /** Distinguishes travelers who have the same nickname, or none. */
  id?: UserProfilePassengerUIModel['id'];
}

export type PersonOwner = 'member' | 'new' | SavedTraveler;

export type PersonAction = `${'create' | 'update' | 'delete'}${'Passport' | 'Visa'}`;

interface PersonChange {
  owner: PersonOwner;
  values: PersonValues;
  fields: readonly ProfileField[];
  action?: PersonAction;
  initialPerson?: UserProfilePassengerUIModel;
  /** Values of earlier attempts, which the server may have saved although its response was lost. */
  sentValues?: readonly PersonValues[];
}

const EMPTY_PERSON = new UserProfilePassengerUIModel({ id: 0, action: null });

const findTravelers = (state: RootState, nickname: string) =>
  getMember(state)?.travelers.items.filter((traveler) => traveler.nickname === nickname) ?? [];

export const getPerson = (state: RootState, owner: PersonOwner): UserProfilePassengerUIModel => {
  if (typeof owner !== 'object')
    return (owner === 'member' && getMember(state)?.passengerData) || EMPTY_PERSON;
  const travelers = findTravelers(state, owner.nickname);
  return travelers.find(({ id }) => id === owner.id) ?? travelers[0] ?? EMPTY_PERSON;
};

const NICKNAME_TAKEN = '500006';
const NICKNAME_SHARED = '500007';

const rejectChange = (code: string): AsyncAction<ProfileResponse> => ({
  type: ActionTypes.UPDATE_USER_PROFILE_TRAVELER,
  getPromise: () => Promise.reject({ code }),
});

/**
 * True if another traveler has the same nickname, or if both have none. The server finds travelers
 * by nickname, so it could change or remove the wrong one.
 */
export const isNicknameShared = (state: RootState, owner: PersonOwner): boolean =>
  typeof owner === 'object' && findTravelers(state, owner.nickname).length > 1;

/**
 * Returns the person to save. A new traveler may already be in the profile, because the response to
 * an earlier attempt was lost. Returns undefined if another traveler has the nickname, because the
 * server identifies travelers by it.
 */
const resolveOwner = (
  state: RootState,
  { owner, values, sentValues = [] }: PersonChange,
): PersonOwner | undefined => {
  if (isNicknameShared(state, owner)) return undefined;
  const { nickname } = values;
  if (owner !== 'new' || !nickname) return owner;
  const existingPerson = getPerson(state, { nickname });
  if (existingPerson === EMPTY_PERSON) return owner;
  const isSamePerson = [values, ...sentValues].some((sent) =>
    createPersonMatcher(sent)(existingPerson),
  );
  return isSamePerson ? { nickname } : undefined;
};

/** Returns a change of the account, in which null leaves a part as it is. */
const toAccountEdit = (
  person: PassengerRecord,
  { fields, action }: PersonChange,
): UserProfileEditAccountUIModel => {
  const changed = new Set<string>(fields.map((field) => profileFields[field].part));
  const parts = Object.values(profileFields).map(({ part }) => [
    part,
    changed.has(part) ? person[part] : null,
  ]);
  return new UserProfileEditAccountUIModel({
    residenceCountryCode: null,
    defaultDestinationAddress: null,
    action: action ?? null,
    ...(Object.fromEntries(parts) as AccountEditRecord),
  });
};

export const PROFILE_PAX_ACTIONS = {
  ADDED: 'Added Pax',
  UPDATED: 'Updated Pax',
  DELETED: 'Deleted Pax',
} as const;

const trackProfileChange = (
  person: PassengerRecord,
  successfulAction: (typeof PROFILE_PAX_ACTIONS)[keyof typeof PROFILE_PAX_ACTIONS],
) =>
  TrackingActions.trackEventProfilePassenger({
    gender: person.gender ?? '',
    hasEmergencyContact: Boolean(person.emergencyContact?.firstName),
    hasPassport: Boolean(person.passports?.length),
    successfulAction,
  });

const PROFILE_FETCH_TYPES: readonly unknown[] = [
  ActionTypes.SIGN_IN_USER_PROFILE.START,
  ActionTypes.RETRIEVE_USER_PROFILE.START,
];

interface ProfileResponse {
  userProfile?: unknown;
  warnings?: { collection: readonly { code?: unknown }[] };
}

/**
 * Saves the values of a form in the member's profile. Resolves with undefined, or with an error
 * code, which the page shows.
 */
export const savePerson =
  (change: PersonChange): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { owner, values, fields, action, initialPerson = getPerson(getState(), owner) } = change;
    let person: PassengerRecord = {};
    const request = (storefront: string, token: string): AsyncAction<ProfileResponse> => {
      const resolvedOwner = resolveOwner(getState(), change);
      if (!resolvedOwner) return rejectChange(owner === 'new' ? NICKNAME_TAKEN : NICKNAME_SHARED);
      person = applyPersonForm(
        getPerson(getState(), resolvedOwner),
        values,
        fields,
        initialPerson,
        change.sentValues,
      );
      if (resolvedOwner === 'member') {
        const account = toAccountEdit(person, change);
        // A rejection is shown as a warning, and is not tracked as an error.
        return {
          ...userProfileEditAccount(storefront, account, token),
          shouldTrackFailure: () => false,
        };
      }
      const traveler = new UserProfilePassengerUIModel({
        ...person,
        action: action ? `${action}Sec` : null,
      });
      return resolvedOwner === 'new'
        ? addUserProfileTraveler(storefront, traveler, token)
        : updateUserProfileTraveler(storefront, resolvedOwner.nickname, traveler, token);
    };
    const result = await restrictDispatch(dispatch, { showsFailure: false })(
      changeProfile<ProfileResponse>({
        request: ({ storefront, userToken }) => request(storefront, userToken),
        needsLatest: true,
      }),
    );
    if (isFailure(result)) {
      const { code, actionType } = result.incident;
      // If the latest profile could not be fetched, the change was not sent.
      if (!PROFILE_FETCH_TYPES.includes(actionType)) {
        dispatch({ type: ErrorActionTypes.WARNINGS_CAUGHT, warnings: { collection: [{ code }] } });
      }
      return String(code);
    }
    const [warning] = result.warnings?.collection ?? [];
    if (warning) return String(warning.code);
    const { ADDED, UPDATED } = PROFILE_PAX_ACTIONS;
    dispatch(trackProfileChange(person, owner === 'new' ? ADDED : UPDATED));
    return undefined;
  };

export const removeTraveler =
  (nickname: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const traveler = getPerson(getState(), { nickname });
    const result = await dispatch(
      changeProfile({
        request: ({ storefront, userToken }) =>
          isNicknameShared(getState(), traveler)
            ? rejectChange(NICKNAME_SHARED)
            : removeUserProfileTraveler(storefront, traveler, userToken),
      }),
    );
    if (isFailure(result)) return false;
    const { passports, emergencyContact, gender } = traveler;
    dispatch(
      trackProfileChange(
        { gender, emergencyContact, passports: passports.items },
        PROFILE_PAX_ACTIONS.DELETED,
      ),
    );
    return true;
  };
