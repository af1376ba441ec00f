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
} from './api/memberActions';
import {
  ActionTypes,
  type AppThunk,
  type AsyncAction,
  isFailure,
  type RootState,
} from './asyncActions';
import { changeProfile } from './changeProfile';
import { ErrorActionTypes } from './errorActions';
import { getMember } from './sessionSelectors';
import { suppressErrorOverlay } from './suppressErrorOverlay';
import { TrackingActions } from './tracking/TrackingActions';

/** Whose record it is: the member's own, a new traveller's, or that of the saved one with this nickname. */
export type PersonOwner = 'member' | 'new' | { nickname: string };

/** What becomes of a paper. */
export type PersonAction = `${'create' | 'update' | 'delete'}${'Passport' | 'Visa'}`;

interface PersonChange {
  owner: PersonOwner;
  values: PersonValues;
  /** The fields that this save is about. The profile keeps all others as they are. */
  shown: readonly ProfileField[];
  /** If this is about a paper. */
  action?: PersonAction;
  /** The person as the form began with them: the profile may have been read since. */
  initialPerson?: UserProfilePassengerUIModel;
}

const EMPTY_PERSON = new UserProfilePassengerUIModel({ id: 0, action: null });

/** What the profile knows of somebody. */
export const getPerson = (state: RootState, owner: PersonOwner): UserProfilePassengerUIModel => {
  const profile = getMember(state);
  const stored =
    typeof owner === 'object'
      ? profile?.travelers.items.find(({ nickname }) => nickname === owner.nickname)
      : owner === 'member' && profile?.passengerData;
  return stored || EMPTY_PERSON;
};

const NICKNAME_TAKEN = '500006';

/**
 * Whoever is to be added may be there already, where the answer to an earlier try was lost. It answers nothing where
 * somebody else has the nickname, by which the airline tells travellers apart.
 */
const resolveOwner = (
  state: RootState,
  { owner, values }: PersonChange,
): PersonOwner | undefined => {
  const { nickname } = values;
  if (owner !== 'new' || !nickname) return owner;
  const holder = getPerson(state, { nickname });
  if (holder === EMPTY_PERSON) return owner;
  return createPersonMatcher(values)(holder) ? { nickname } : undefined;
};

/** The account as a request changes it: null leaves a part as it is. */
const toAccountEdit = (
  person: PassengerRecord,
  { shown, action }: PersonChange,
): UserProfileEditAccountUIModel => {
  const changed = new Set<string>(shown.map((field) => profileFields[field].part));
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

/** What analytics call a change of the people in a profile. */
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

/** What reads the profile before it is changed. */
const PROFILE_FETCH_TYPES: readonly unknown[] = [
  ActionTypes.SIGN_IN_USER_PROFILE.START,
  ActionTypes.RETRIEVE_USER_PROFILE.START,
];

interface ProfileResponse {
  userProfile?: unknown;
  warnings?: { collection: readonly { code?: unknown }[] };
}

/**
 * Saves what a form knows of a person in the member's profile. It answers nothing, or the code of the refusal, which
 * the page tells.
 */
export const savePerson =
  (change: PersonChange): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { owner, values, shown, action, initialPerson = getPerson(getState(), owner) } = change;
    let person: PassengerRecord = {};
    /** Made once the profile has been read, which another phone may have changed. */
    const request = (storefront: string, token: string): AsyncAction<ProfileResponse> => {
      const holder = resolveOwner(getState(), change);
      if (!holder) {
        const getPromise = () => Promise.reject({ code: NICKNAME_TAKEN });
        return { type: ActionTypes.ADD_USER_PROFILE_TRAVELER, getPromise };
      }
      person = applyPersonForm(getPerson(getState(), holder), values, shown, initialPerson);
      if (holder === 'member') {
        const account = toAccountEdit(person, change);
        // What the airline refuses is told as a warning.
        return {
          ...userProfileEditAccount(storefront, account, token),
          shouldTrackFailure: () => false,
        };
      }
      const traveler = new UserProfilePassengerUIModel({
        ...person,
        action: action ? `${action}Sec` : null,
      });
      return holder === 'new'
        ? addUserProfileTraveler(storefront, traveler, token)
        : updateUserProfileTraveler(storefront, holder.nickname, traveler, token);
    };
    const answer = await suppressErrorOverlay(dispatch)(
      changeProfile<ProfileResponse>({
        request: ({ storefront, userToken }) => request(storefront, userToken),
        needsLatest: true,
      }),
    );
    if (isFailure(answer)) {
      const { code, actionType } = answer.incident;
      // Without the profile as it is now nothing was asked for.
      if (!PROFILE_FETCH_TYPES.includes(actionType)) {
        dispatch({ type: ErrorActionTypes.WARNINGS_CAUGHT, warnings: { collection: [{ code }] } });
      }
      return String(code);
    }
    const [warning] = answer.warnings?.collection ?? [];
    if (warning) return String(warning.code);
    const { ADDED, UPDATED } = PROFILE_PAX_ACTIONS;
    dispatch(trackProfileChange(person, owner === 'new' ? ADDED : UPDATED));
    return undefined;
  };

/** Takes a saved traveller out of the member's profile, and answers whether that has worked. */
export const removeTraveler =
  (nickname: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const traveler = getPerson(getState(), { nickname });
    const answer = await dispatch(
      changeProfile({
        request: ({ storefront, userToken }) =>
          removeUserProfileTraveler(storefront, traveler, userToken),
      }),
    );
    if (isFailure(answer)) return false;
    const { passports, emergencyContact, gender } = traveler;
    dispatch(
      trackProfileChange(
        { gender, emergencyContact, passports: passports.items },
        PROFILE_PAX_ACTIONS.DELETED,
      ),
    );
    return true;
  };
