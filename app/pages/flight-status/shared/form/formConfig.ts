import { type FormConfig, lazyTranslation } from '#/components/form/useFormik';
import { validationTests } from '#/components/form/validation/validationTests';
import { daysTypes } from '#/models/forms/searchDays';
import { lookupTypes } from '#/services/lookupTypes';

export type FieldId = 'lookupType' | 'origin' | 'destination' | 'flightNumber' | 'dayOfSearch';

const names: Record<FieldId, string> = {
  lookupType: 'lookupType',
  origin: 'origin',
  destination: 'destination',
  flightNumber: 'flightNumber',
  dayOfSearch: 'dayOfSearch',
};

/** Shared by both search forms. Each field is validated only for the lookup type that uses it. */
export const formConfig = {
  keys: names,
  names,
  labels: {
    origin: lazyTranslation('NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL'),
    destination: lazyTranslation('NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL'),
    flightNumber: lazyTranslation('NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER'),
    dayOfSearch: lazyTranslation('NATIVE_CHOOSE_A_DATE'),
  },
  placeholders: {
    origin: lazyTranslation('NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_PLACEHOLDER'),
    destination: lazyTranslation('NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_PLACEHOLDER'),
    flightNumber: lazyTranslation('NATIVE_FLIGHTSTATUS_FLIGHT_NUMBER_PLACEHOLDER'),
  },
  max: { flightNumber: 4 },
  disabledKeys: {},
  defaultValues: {
    lookupType: lookupTypes.AIRPORTS,
    origin: '',
    destination: '',
    flightNumber: '',
    dayOfSearch: daysTypes.TODAY,
  },
  validationSchema: {
    origin: validationTests.yupOriginTest(names.origin),
    destination: validationTests.yupDestinationTest(names.destination),
    flightNumber: validationTests.yupFlightNumberTest(names.flightNumber),
  },
} satisfies FormConfig<FieldId>;
