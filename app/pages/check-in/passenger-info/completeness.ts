import { type FormContent, isRight } from '#/components/form/engine/useFormContent';
import type { FormValues } from '#/models/forms/valuePath';
import type { TravelerResidence } from '#/reducers/ancillaryChubb';
import { PROGRAMME } from '#/store/mendable';

import { isPassportWarning, personFields, type SectionKey, sections } from './passengerFields';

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

/** Whether nothing is wrong. What nobody has to give is right while it is empty. */
const isSound = ({ errors }: FormContent, names: readonly string[]): boolean =>
  names.every((name) => !errors[name]);

const areRight = (form: FormContent, ...names: readonly string[]): boolean =>
  names.every((name) => isRight(form, name));

const CONTACT: readonly string[] = ['email', 'phone'];
const IDENTITY = personFields[sections.PASSENGER_INFO].filter((name) => !CONTACT.includes(name));

/** Infants have neither phone nor programme, and a managed booking keeps the phone that it has. */
export const listPersonalFields = ({ isInfant, isManageBooking }: PassengerFacts) => {
  if (isInfant) return IDENTITY.filter((name) => !PROGRAMME.some((one) => one === name));
  return isManageBooking ? IDENTITY : personFields[sections.PASSENGER_INFO];
};

/** Whether the airline knows who this is. */
export const isIdentityComplete = (form: FormContent): boolean => isSound(form, IDENTITY);

const isPassportWhole = ({ errors, values }: FormContent): boolean =>
  personFields[sections.PASSPORT_INFO].every(
    (name) => !errors[name] || isPassportWarning(errors[name], values),
  );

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

const isResidenceComplete: Complete = (_form, _facts, residence) =>
  residence !== undefined && (!residence.isLivingInUSA || Boolean(residence.selectedUSAState));

const checks: Record<SectionKey, Complete> = {
  [sections.PASSENGER_INFO]: (form, facts) => isSound(form, listPersonalFields(facts)),
  [sections.PASSPORT_INFO]: isPassportComplete,
  [sections.ADDITIONAL_DETAILS]: (form) => isSound(form, personFields[sections.ADDITIONAL_DETAILS]),
  [sections.RESIDENCE]: isResidenceComplete,
  [sections.DESTINATION_INFO]: isDestinationComplete,
  [sections.EMERGENCY_CONTACT]: (form) => isSound(form, personFields[sections.EMERGENCY_CONTACT]),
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
