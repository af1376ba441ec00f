import { type FormSnapshot, isFilledAndValid } from '#/components/form/engine/useFormSelector';
import type { FormValues } from '#/models/forms/valuePath';
import type { TravelerResidence } from '#/reducers/ancillaryChubb';
import { FREQUENT_FLYER_FIELDS } from '#/store/cart/editableFields';

import { isPassportWarning, personFields, type SectionKey, sections } from './passengerFields';

export interface PassengerFormOptions {
  isInfant: boolean;
  isManageBooking: boolean;
  needsResidence: boolean;
  /** Set if the cart was saved before, and only these sections are asked again. */
  repeatedSections: readonly SectionKey[];
  offersWheelchair: boolean;
  canDeclineContact: boolean;
}

type CompletenessCheck = (
  form: FormSnapshot,
  options: PassengerFormOptions,
  residence?: TravelerResidence,
) => boolean;

/** Optional fields have no errors while they are empty. */
const hasNoErrors = ({ errors }: FormSnapshot, names: readonly string[]): boolean =>
  names.every((name) => !errors[name]);

const areFilledAndValid = (form: FormSnapshot, ...names: readonly string[]): boolean =>
  names.every((name) => isFilledAndValid(form, name));

const CONTACT_FIELDS: readonly string[] = ['email', 'phone'];
const IDENTITY_FIELDS = personFields[sections.PASSENGER_INFO].filter(
  (name) => !CONTACT_FIELDS.includes(name),
);

/**
 * Infants have neither a phone number nor a frequent flyer program. Manage booking does not change
 * the phone number.
 */
export const listPersonalFields = ({ isInfant, isManageBooking }: PassengerFormOptions) => {
  if (isInfant)
    return IDENTITY_FIELDS.filter((name) => !FREQUENT_FLYER_FIELDS.some((field) => field === name));
  return isManageBooking ? IDENTITY_FIELDS : personFields[sections.PASSENGER_INFO];
};

export const isIdentityComplete = (form: FormSnapshot): boolean =>
  hasNoErrors(form, IDENTITY_FIELDS);

const isPassportValid = ({ errors, values }: FormSnapshot): boolean =>
  personFields[sections.PASSPORT_INFO].every(
    (name) => !errors[name] || isPassportWarning(errors[name], values),
  );

export const isPassportSectionFilled = (form: FormSnapshot): boolean =>
  needsPassportFields(form.values)
    ? isPassportValid(form)
    : isFilledAndValid(form, 'passportResidence');

/** If the form asks whether the traveler lives in the United States, the country must match. */
const isPassportComplete: CompletenessCheck = (form, { needsResidence }) => {
  const { requiredTravelDocument, requiredCountryOfResidence } = form.values;
  return requiredTravelDocument
    ? isPassportValid(form)
    : !(requiredCountryOfResidence || needsResidence) ||
        isFilledAndValid(form, 'passportResidence');
};

/** Residents of the United States need no address there. */
const needsDestination = (values: FormValues): boolean =>
  Boolean(values.requiredDestinationAddress) && values.passportResidence !== 'US';

const isDestinationComplete: CompletenessCheck = (form) =>
  !needsDestination(form.values) ||
  (form.values.isUSATransit
    ? areFilledAndValid(form, 'destinationCity', 'destinationState', 'finalDestination')
    : areFilledAndValid(
        form,
        'destinationCountry',
        'destinationAddress',
        'destinationCity',
        'destinationState',
        'destinationZipCode',
      ));

const isResidenceComplete: CompletenessCheck = (_form, _options, residence) =>
  residence !== undefined && (!residence.isLivingInUSA || Boolean(residence.selectedUSAState));

const checks: Record<SectionKey, CompletenessCheck> = {
  [sections.PASSENGER_INFO]: (form, options) => hasNoErrors(form, listPersonalFields(options)),
  [sections.PASSPORT_INFO]: isPassportComplete,
  [sections.ADDITIONAL_DETAILS]: (form) =>
    hasNoErrors(form, personFields[sections.ADDITIONAL_DETAILS]),
  [sections.RESIDENCE]: isResidenceComplete,
  [sections.DESTINATION_INFO]: isDestinationComplete,
  [sections.EMERGENCY_CONTACT]: (form) =>
    hasNoErrors(form, personFields[sections.EMERGENCY_CONTACT]),
  [sections.SPECIAL_SERVICES]: () => true,
};

/**
 * Returns the sections that this traveler has to fill in, in the order of the page. The server
 * stores neither program numbers nor an emergency contact for infants.
 */
const listSections = ({ values }: FormSnapshot, options: PassengerFormOptions): SectionKey[] => {
  const { repeatedSections, needsResidence, isInfant, isManageBooking, offersWheelchair } = options;
  const isShown: Partial<Record<SectionKey, unknown>> = {
    [sections.PASSENGER_INFO]:
      repeatedSections.length === 0 || repeatedSections.includes(sections.PASSENGER_INFO),
    [sections.PASSPORT_INFO]: asksCountryOfResidence(values),
    [sections.ADDITIONAL_DETAILS]: !isInfant,
    [sections.RESIDENCE]: needsResidence,
    [sections.DESTINATION_INFO]: needsDestination(values),
    [sections.EMERGENCY_CONTACT]: !isInfant,
    [sections.SPECIAL_SERVICES]: offersWheelchair && !isInfant && !isManageBooking,
  };
  return Object.values(sections).filter((section) => isShown[section]);
};

export const needsPassportFields = (values: FormValues): boolean =>
  Boolean(values.requiredTravelDocument || values.hasTravelDocument);

export const asksCountryOfResidence = (values: FormValues): boolean =>
  needsPassportFields(values) || Boolean(values.requiredCountryOfResidence);

export interface SectionProgress {
  section: SectionKey;
  isComplete: boolean;
}

export const getSectionProgress = (
  form: FormSnapshot,
  options: PassengerFormOptions,
  residence?: TravelerResidence,
): SectionProgress[] =>
  listSections(form, options).map((section) => ({
    section,
    isComplete: checks[section](form, options, residence),
  }));
