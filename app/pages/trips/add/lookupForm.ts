import { type FormConfig, lazyTranslation } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import { validationTests } from '#/components/form/validation/validationTests';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FormValues } from '#/models/forms/valuePath';
import { lookupTypes } from '#/services/lookupTypes';
import type { TripSearch } from '#/store/trips/tripActions';

type FieldId =
  'lookupType' | 'ticketNumber' | 'lastName' | 'frequentFlyerProgram' | 'frequentFlyerNumber';

const names: Record<FieldId, string> = {
  lookupType: 'lookupType',
  ticketNumber: 'ticketNumber',
  lastName: 'lastName',
  frequentFlyerProgram: 'frequentFlyerProgram',
  frequentFlyerNumber: 'frequentFlyerNumber',
};

const testLastName = validationTests.yupLastNamePNRTest(names.lastName);

export const formConfig = {
  keys: names,
  names,
  labels: {
    ticketNumber: lazyTranslation('NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE'),
    lastName: lazyTranslation('NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME'),
    frequentFlyerProgram: lazyTranslation('NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_FF_PROGRAM'),
    frequentFlyerNumber: lazyTranslation('NATIVE_COMP_FLIGHTSEARCHFORM_TICKET_NUMBER'),
  },
  placeholders: {
    ticketNumber: lazyTranslation(
      'NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE_PLACEHOLDER',
    ),
    lastName: lazyTranslation('NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME_PLACEHOLDER'),
    frequentFlyerProgram: lazyTranslation('NATIVE_FFPAGE_PROGRAM_PLACEHOLDER'),
    frequentFlyerNumber: lazyTranslation('NATIVE_COMP_FLIGHTSEARCHFORM_TICKET_NUMBER_PLACEHOLDER'),
  },
  max: {},
  disabledKeys: {},
  defaultValues: {
    lookupType: lookupTypes.TICKET,
    ticketNumber: '',
    lastName: '',
    frequentFlyerProgram: {
      key: FrequentFlyerProgramCodes.NORVANE as string,
      value: 'Norvane Rewards',
    },
    frequentFlyerNumber: '',
  },
  validationSchema: {
    ticketNumber: validationTests.yupTicketNumberTest(names.ticketNumber),
    // Keyboards append a space to each word that they complete.
    lastName: (value, parent) => testLastName(asText(value).trim(), parent),
    frequentFlyerProgram: validationTests.yupFrequentFlyerProgramTest(names.frequentFlyerProgram),
    frequentFlyerNumber: validationTests.yupFrequentFlyerNumberTest(names.frequentFlyerNumber),
  },
} satisfies FormConfig<FieldId>;

const CODE_LENGTH = 6;
const TICKET_LENGTH = 13;

/**
 * "ab-12 cd9" becomes AB12CD. Input that begins with a digit may be a ticket number, which is
 * longer.
 */
export const toReservationCode = (input: string): string => {
  const code = input.replace(/[^a-z0-9]/gi, '').toUpperCase();
  return code.slice(0, /^\d/.test(code) ? TICKET_LENGTH : CODE_LENGTH);
};

export const collapseSpaces = (input: string): string => input.replace(/(\s)\s+/g, '$1');

export const toTripSearch = (values: FormValues): TripSearch => {
  const lastName = asText(values.lastName).trim();
  if (values.lookupType === lookupTypes.TICKET) {
    return { lastName, code: asText(values.ticketNumber) };
  }
  const program = values.frequentFlyerProgram as { key?: string } | undefined;
  return {
    lastName,
    frequentFlyerNumber: asText(values.frequentFlyerNumber),
    frequentFlyerProgram: program?.key ?? '',
  };
};
