import { type FormContent, isRight } from '#/components/form/engine/useFormContent';
import { needsContact } from '#/components/form/validation/contactValidators';
import type { FormValues } from '#/models/forms/valuePath';
import type { TravelerResidence } from '#/reducers/ancillaryChubb';

import { isPassportWarning, type SectionKey, sections } from './passengerFields';

/** What is known of a traveller beside what the form holds. */
export interface PassengerFacts {
  isInfant: boolean;
  isManageBooking: boolean;
  /** The market wants to know who lives in the United States. */
  asksResidence: boolean;
  /** The cart has been saved, and only some of the sections are asked for again. */
  asksAgain: readonly SectionKey[];
  hasWheelchair: boolean;
  /** Some countries insist on an emergency contact. */
  canDeclineContact: boolean;
}

type Complete = (
  form: FormContent,
  facts: PassengerFacts,
  residence?: TravelerResidence,
) => boolean;

const areRight = (form: FormContent, ...names: string[]): boolean =>
  names.every((name) => isRight(form, name));

/** Infants have no phone, and a managed booking keeps the one that it has. */
const asksContact = ({ isInfant, isManageBooking }: PassengerFacts): boolean =>
  !isInfant && !isManageBooking;

/** Whether the airline knows who this is. */
export const isIdentityComplete = (form: FormContent): boolean =>
  isRight(form, 'gender') && !form.errors.dateOfBirth && !form.errors.frequentFlyerNumber;

const isPersonalComplete: Complete = (form, facts) =>
  isIdentityComplete(form) && (!asksContact(facts) || areRight(form, 'email', 'phone'));

const isPassportWhole = (form: FormContent): boolean => {
  const { passportExpiry } = form.errors;
  return (
    areRight(
      form,
      'passportNumber',
      'passportIssuer',
      'passportNationality',
      'passportResidence',
    ) &&
    (isRight(form, 'passportExpiry') || isPassportWarning(passportExpiry, form.values))
  );
};

/** Whether all of the section is there, also where nobody has to give it. */
export const isPassportSettled = (form: FormContent): boolean =>
  asksPassport(form.values) ? isPassportWhole(form) : isRight(form, 'passportResidence');

const isPassportComplete: Complete = (form) => {
  const { requiredTravelDocument, requiredCountryOfResidence } = form.values;
  return requiredTravelDocument
    ? isPassportWhole(form)
    : !requiredCountryOfResidence || isRight(form, 'passportResidence');
};

/** Who lives in the United States needs no address there. */
const needsDestination = (values: FormValues): boolean =>
  Boolean(values.requiredDestinationAddress) && values.passportResidence !== 'US';

const isDestinationComplete: Complete = (form) =>
  !needsDestination(form.values) ||
  (form.values.isUSATransit
    ? areRight(form, 'destinationCity', 'destinationState', 'finalDestination')
    : areRight(
        form,
        'destinationCountry',
        'destinationAddress',
        'destinationCity',
        'destinationState',
        'destinationZipCode',
      ));

/** Whether the traveller has named somebody to call, or wants to name nobody. */
export const isContactSettled = (form: FormContent): boolean =>
  Boolean(form.values.emergencyContactOptOut) ||
  areRight(
    form,
    'emergencyContactFirstName',
    'emergencyContactLastName',
    'emergencyContactRelationship',
    'emergencyContactPhoneNumber',
  );

const isResidenceComplete: Complete = (_form, _facts, residence) =>
  residence !== undefined && (!residence.isLivingInUSA || Boolean(residence.selectedUSAState));

const checks: Record<SectionKey, Complete> = {
  [sections.PASSENGER_INFO]: isPersonalComplete,
  [sections.PASSPORT_INFO]: isPassportComplete,
  [sections.ADDITIONAL_DETAILS]: ({ errors }) => !errors.redressNumber && !errors.ktn,
  [sections.RESIDENCE]: isResidenceComplete,
  [sections.DESTINATION_INFO]: isDestinationComplete,
  [sections.EMERGENCY_CONTACT]: (form) => !needsContact(form.values) || isContactSettled(form),
  [sections.SPECIAL_SERVICES]: () => true,
};

/**
 * What this traveller is asked for, in the order of the page. Of an infant the airline keeps neither the numbers of
 * programmes nor a contact.
 */
const listSections = ({ values }: FormContent, facts: PassengerFacts): SectionKey[] => {
  const { asksAgain, asksResidence, isInfant, isManageBooking, hasWheelchair } = facts;
  const isShown: Partial<Record<SectionKey, unknown>> = {
    [sections.PASSENGER_INFO]:
      asksAgain.length === 0 || asksAgain.includes(sections.PASSENGER_INFO),
    [sections.PASSPORT_INFO]: asksPassport(values) || values.requiredCountryOfResidence,
    [sections.ADDITIONAL_DETAILS]: !isInfant,
    [sections.RESIDENCE]: asksResidence,
    [sections.DESTINATION_INFO]: needsDestination(values),
    [sections.EMERGENCY_CONTACT]: !isInfant,
    [sections.SPECIAL_SERVICES]: hasWheelchair && !isInfant && !isManageBooking,
  };
  return Object.values(sections).filter((section) => isShown[section]);
};

/** The whole passport, not only where its owner lives. */
export const asksPassport = (values: FormValues): boolean =>
  Boolean(values.requiredTravelDocument || values.hasTravelDocument);

export interface SectionProgress {
  section: SectionKey;
  isComplete: boolean;
}

export const getSectionProgress = (
  form: FormContent,
  facts: PassengerFacts,
  residence?: TravelerResidence,
): SectionProgress[] =>
  listSections(form, facts).map((section) => ({
    section,
    isComplete: checks[section](form, facts, residence),
  }));
