import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { modifiedUserProfileAction } from '#/store/api/profileActions';
import type { AppThunk } from '#/store/asyncActions';
import { savePerson } from '#/store/savePerson';
import { getMember } from '#/store/sessionSelectors';

const FIELDS = [
  'passportNumber',
  'passportExpiry',
  'passportIssuer',
  'passportNationality',
] as const;

/**
 * Keeps the passport of a form in the member's profile, and notes for the next page whether that worked. One of the
 * same number takes the place of the one that the profile has.
 */
export const keepPassport =
  (person: UserProfilePassengerUIModel, values: FormValues): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { items } = person.passports;
    const held = items.findIndex(({ number }) => number === values.passportNumber);
    const suffix = (held < 0 ? items.length : held) === 0 ? '' : '2';
    const papers = FIELDS.map((field): PersonField => `${field}${suffix}`);
    const refusal = await dispatch(
      savePerson({
        owner:
          person === getMember(getState())?.passengerData
            ? 'member'
            : { nickname: person.nickname },
        values: {
          ...Object.fromEntries(FIELDS.map((field) => [`${field}${suffix}`, values[field]])),
          countryOfResidence: String(values.passportResidence),
        },
        shown: values.passportResidence ? [...papers, 'countryOfResidence'] : papers,
        action: held < 0 ? 'createPassport' : 'updatePassport',
      }),
    );
    dispatch(
      modifiedUserProfileAction({
        success: !refusal,
        message: refusal
          ? 'NATIVE_CKN_APP_PASSPORT_UPDATE_FAIL'
          : 'NATIVE_CKN_APP_PASSPORT_UPDATE_SUCCESS',
      }),
    );
  };
