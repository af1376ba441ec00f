/*
 * Checks what a person enters for an account. Both functions stop at the first problem and return
 * `undefined` if there is none, so callers can chain them with `??`.
 */
import ages from '../../app/static/seeds/ages.json';
import passwordRules from '../../app/static/seeds/passwordRules.json';
import { type JsonRecord, toText } from '../jsonRecords';
import { isDate, yearsBetween } from '../network/clock';
import { toTicketName } from '../trips/ticketName';

// The web site applies the same rules as the app. These functions return the key of the app's error
// message.

export const findPasswordProblem = ({
  password,
  confirmPassword,
}: JsonRecord): string | undefined => {
  // A pattern describes what is forbidden: a match means that the rule is broken, and its key is
  // returned. The order in the JSON file decides which one is reported.
  const rules = Object.entries(passwordRules);
  const violated = rules.find(([, pattern]) => new RegExp(pattern).test(toText(password)));
  if (violated) return violated[0];
  return password === confirmPassword ? undefined : 'NATIVE_REGISTER_FIELD_CONFIRMPASSWORD_ERROR';
};

const isName = (name: unknown): boolean => toTicketName(toText(name)).length > 1;

export const findPersonProblem = (fields: JsonRecord, today: string): string | undefined => {
  if (!isName(fields.firstName)) return 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL';
  if (!isName(fields.lastName)) return 'TRANSACT_PAX_VALIDATION_LAST_NAME_NO_SPECIAL';
  if (!/^\S+@\S+\.\S+$/.test(toText(fields.email))) return 'TRANSACT_APP_VALIDATION_EMAIL_INVALID';
  const birth = toText(fields.dateOfBirth);
  // Dates written year first sort correctly as text, so `<=` is enough to refuse a birth date in
  // the future.
  const isValidBirthDate =
    isDate(birth) && birth <= today && yearsBetween(birth, today) <= ages.oldestMember;
  return isValidBirthDate ? undefined : 'NATIVE_PASSENGER_PROFILE_FORM_INVALID_DOB';
};
