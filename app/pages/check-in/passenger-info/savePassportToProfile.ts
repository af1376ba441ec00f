import { isEmpty } from '#/components/form/validation/fieldValidator';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import type { FormRecord } from '#/models/forms/formRecord';
import { findProfilePassenger } from '#/models/person/findProfilePassenger';
import type { ProfileField } from '#/models/person/PersonValues';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { AppThunk } from '#/store/asyncActions';
import { modifiedUserProfileAction } from '#/store/profile/profileActions';
import { savePerson } from '#/store/profile/savePerson';
import { getMember } from '#/store/sessionSelectors';

import { findSavedPassport, toPassportValues } from './profileFormValues';

const PASSPORT_FIELDS = [
  'passportNumber',
  'passportExpiry',
  'passportIssuer',
  'passportNationality',
] as const;

const MAX_PASSPORTS = 2;

export const getPassportSaveAction = (
  passports: readonly PassportRecord[],
  form: FormRecord,
): 'createPassport' | 'updatePassport' | undefined => {
  const { values, initial } = form;
  const saved = findSavedPassport(passports, form);
  if (!saved) {
    const { passportNumber } = values;
    const isNew = !isEmpty(passportNumber) && passportNumber !== initial.passportNumber;
    return isNew && passports.length < MAX_PASSPORTS ? 'createPassport' : undefined;
  }
  const known = toPassportValues(saved);
  const isChanged = PASSPORT_FIELDS.some((field) => values[field] !== known[field]);
  return isChanged && PASSPORT_FIELDS.every((field) => !isEmpty(values[field]))
    ? 'updatePassport'
    : undefined;
};

export const savePassportToProfile =
  (traveler: FormTraveler, form: FormRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const member = getMember(getState());
    const person = findProfilePassenger(member, traveler);
    const passports = person?.passports.items ?? [];
    const action = getPassportSaveAction(passports, form);
    if (!person || !action) return;
    const saved = findSavedPassport(passports, form);
    const suffix = (saved ? passports.indexOf(saved) : passports.length) === 0 ? '' : '2';
    const passportFields = PASSPORT_FIELDS.map((field): ProfileField => `${field}${suffix}`);
    const { values } = form;
    const { passportResidence: residence } = values;
    // Since the booking, the country of residence may have been corrected in the profile. It is
    // overwritten only if the user has changed it here.
    const isResidenceChanged =
      residence !== traveler.countryOfResidence || !person.countryOfResidence;
    const rejection = await dispatch(
      savePerson({
        owner: person === member?.passengerData ? 'member' : { nickname: person.nickname },
        values: {
          ...Object.fromEntries(
            PASSPORT_FIELDS.map((field) => [`${field}${suffix}`, values[field]]),
          ),
          countryOfResidence: String(residence),
        },
        fields:
          residence && isResidenceChanged
            ? [...passportFields, 'countryOfResidence']
            : passportFields,
        action,
      }),
    );
    dispatch(
      modifiedUserProfileAction({
        success: !rejection,
        message: rejection
          ? 'NATIVE_CKN_APP_PASSPORT_UPDATE_FAIL'
          : 'NATIVE_CKN_APP_PASSPORT_UPDATE_SUCCESS',
      }),
    );
  };
