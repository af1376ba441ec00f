import { type FormSnapshot, isFilledAndValid } from '#/components/form/engine/useFormSelector';
import type { FormValues } from '#/models/forms/valuePath';
import type { TravelerResidence } from '#/reducers/ancillaryChubb';
import { FREQUENT_FLYER_FIELDS } from '#/store/editableFields';

import { isPassportWarning, personFields, type SectionKey, sections } from './passengerFields';

/** What is known of a traveller beside what the form holds. */
export interface PassengerFormOptions {
  isInfant: boolean;
  isManageBooking: boolean;
  /** The market wants to know who lives in the United States. */
  needsResidence: boolean;
  /** The cart has been saved, and only some of the sections are asked for again. */
  repeatedSections: readonly SectionKey[];
  offersWheelchair: boolean;
  /** Some countries insist on an emergency contact. */
  canDeclineContact: boolean;
}

type CompletenessCheck = (
  form: FormSnapshot,
  facts: PassengerFormOptions,
  residence?: TravelerResidence,
) => boolean;

/** Whether nothing is wrong. What nobody has to give is right while it is empty. */
const hasNoErrors = ({ errors }: FormSnapshot, names: readonly string[]): boolean =>
  names.every((name) => !errors[name]);

const areFilledAndValid = (form: FormSnapshot, ...names: readonly string[]): boolean =>
  names.every((name) => isFilledAndValid(form, name));

const CONTACT: readonly string[] = ['email', 'phone'];
const IDENTITY = personFields[sections.PASSENGER_INFO].filter((name) => !CONTACT.includes(name));

/** Infants have neither phone nor programme, and a managed booking keeps the phone that it has. */
export const listPersonalFields = ({ isInfant, isManageBooking }: PassengerFormOptions) => {
  if (isInfant)
    return IDENTITY.filter((name) => !FREQUENT_FLYER_FIELDS.some((one) => one === name));
  return isManageBooking ? IDENTITY : personFields[sections.PASSENGER_INFO];
};

/** Whether the airline knows who this is. */
export const isIdentityComplete = (form: FormSnapshot): boolean => hasNoErrors(form, IDENTITY);

const isPassportValid = ({ errors, values }: FormSnapshot): boolean =>
  personFields[sections.PASSPORT_INFO].every(
    (name) => !errors[name] || isPassportWarning(errors[name], values),
  );

/** Whether all of the section is there, also where nobody has to give it. */
export const isPassportSectionFilled = (form: FormSnapshot): boolean =>
  needsPassportFields(form.values)
    ? isPassportValid(form)
    : isFilledAndValid(form, 'passportResidence');

const isPassportComplete: CompletenessCheck = (form) => {
  const { requiredTravelDocument, requiredCountryOfResidence } = form.values;
  return requiredTravelDocument
    ? isPassportValid(form)
    : !requiredCountryOfResidence || isFilledAndValid(form, 'passportResidence');
};

/** Who lives in the United States needs no address there. */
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

const isResidenceComplete: CompletenessCheck = (_form, _facts, residence) =>
  residence !== undefined && (!residence.isLivingInUSA || Boolean(residence.selectedUSAState));

const checks: Record<SectionKey, CompletenessCheck> = {
  [sections.PASSENGER_INFO]: (form, facts) => hasNoErrors(form, listPersonalFields(facts)),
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
 * What this traveller is asked for, in the order of the page. Of an infant the airline keeps neither the numbers of
 * programmes nor a contact.
 */
const listSections = ({ values }: FormSnapshot, facts: PassengerFormOptions): SectionKey[] => {
  const { repeatedSections, needsResidence, isInfant, isManageBooking, offersWheelchair } = facts;
  const isShown: Partial<Record<SectionKey, unknown>> = {
    [sections.PASSENGER_INFO]:
      repeatedSections.length === 0 || repeatedSections.includes(sections.PASSENGER_INFO),
    [sections.PASSPORT_INFO]: needsPassportFields(values) || values.requiredCountryOfResidence,
    [sections.ADDITIONAL_DETAILS]: !isInfant,
    [sections.RESIDENCE]: needsResidence,
    [sections.DESTINATION_INFO]: needsDestination(values),
    [sections.EMERGENCY_CONTACT]: !isInfant,
    [sections.SPECIAL_SERVICES]: offersWheelchair && !isInfant && !isManageBooking,
  };
  return Object.values(sections).filter((section) => isShown[section]);
};

/** The whole passport, not only where its owner lives. */
export const needsPassportFields = (values: FormValues): boolean =>
  Boolean(values.requiredTravelDocument || values.hasTravelDocument);

export interface SectionProgress {
  section: SectionKey;
  isComplete: boolean;
}

export const getSectionProgress = (
  form: FormSnapshot,
  facts: PassengerFormOptions,
  residence?: TravelerResidence,
): SectionProgress[] =>
  listSections(form, facts).map((section) => ({
    section,
    isComplete: checks[section](form, facts, residence),
  }));
