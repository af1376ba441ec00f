import type { FormValues } from '#/models/forms/valuePath';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { AccountEditRecord } from '#/models/profile/travelerForm';
import { UserProfileEditAccountUIModel } from '#/models/profile/UserProfileEditAccountUIModel';
import { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { modifiedUserProfileAction } from '#/store/api/profileActions';
import { updateUserProfileTraveler, userProfileEditAccount } from '#/store/api/memberActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { changeProfile } from '#/store/changeProfile';
import { getMember } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';

const toRecord = (values: FormValues): PassportRecord => ({
  number: String(values.passportNumber),
  expirationDate: String(values.passportExpiry),
  issuingCountry: String(values.passportIssuer),
  nationality: String(values.passportNationality),
  countryOfResidence: String(values.passportResidence),
});

/** A passport of the same number takes the place of the one that the profile has. */
const addPassport = ({ passports }: UserProfilePassengerUIModel, added: PassportRecord) => {
  const known = passports.items.some(({ number }) => number === added.number);
  return {
    action: known ? 'updatePassport' : 'createPassport',
    passports: known
      ? passports.items.map((held) => (held.number === added.number ? { ...held, ...added } : held))
      : [...passports.items, { ...added, primary: passports.items.length === 0 }],
  };
};

/** Null leaves a part of the account as it is. */
const NOTHING_ELSE: AccountEditRecord = {
  firstName: null,
  lastName: null,
  middleName: null,
  nickname: null,
  ktn: null,
  dateOfBirth: null,
  gender: null,
  email: null,
  contactDetails: null,
  residenceCountryCode: null,
  countryOfResidence: null,
  redressNumber: null,
  emergencyContact: null,
  preferences: null,
  visas: null,
  defaultDestinationAddress: null,
};

/** Everything that the profile knows of somebody, as the models are built from it. */
const toPlain = (person: UserProfilePassengerUIModel) => ({
  ...person,
  contactDetails: person.contactDetails.items,
  frequentFlyerPrograms: person.frequentFlyerPrograms.items,
  visas: person.visas.items,
});

/** Keeps the passport of a form in the member's profile, and notes for the next page whether that worked. */
export const keepPassport =
  (person: UserProfilePassengerUIModel, values: FormValues): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const change = addPassport(person, toRecord(values));
    const isMember = person === getMember(getState())?.passengerData;
    const answer = await shownByScreen(dispatch)(
      changeProfile<{ userProfile?: unknown; warnings?: { collection: readonly unknown[] } }>({
        request: ({ storefront, userToken }) =>
          isMember
            ? userProfileEditAccount(
                storefront,
                new UserProfileEditAccountUIModel({ ...NOTHING_ELSE, ...change }),
                userToken,
              )
            : updateUserProfileTraveler(
                storefront,
                person.nickname,
                new UserProfilePassengerUIModel({ ...toPlain(person), ...change }),
                userToken,
              ),
      }),
    );
    const success = !isFailure(answer) && !answer.warnings?.collection.length;
    dispatch(
      modifiedUserProfileAction({
        success,
        message: success
          ? 'NATIVE_CKN_APP_PASSPORT_UPDATE_SUCCESS'
          : 'NATIVE_CKN_APP_PASSPORT_UPDATE_FAIL',
      }),
    );
    return success;
  };
