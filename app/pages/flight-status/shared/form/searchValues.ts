import type { SelectedAirport } from '#/components/form/FormikUISelectAirport';
import { toDate } from '#/config/dates';
import { type DayType, daysTypes } from '#/models/forms/searchDays';
import type { FormValues } from '#/models/forms/valuePath';
import type { FlightStatusSearch } from '#/reducers/kx/storedForm';
import { type LookupType, lookupTypes } from '#/services/lookupTypes';

import { formConfig } from './formConfig';

export type SearchValues = {
  lookupType: LookupType;
  origin: SelectedAirport | '';
  destination: SelectedAirport | '';
  flightNumber: string;
  dayOfSearch: DayType;
};

/** The form offers a search again on the same day and on the next one. */
const MAX_AGE_DAYS = 2;

export const getInitialValues = (stored: FlightStatusSearch): FormValues => {
  if (Object.keys(stored).length === 0) return formConfig.defaultValues;
  const { timestamp, ...search } = stored;
  if (timestamp && toDate(timestamp).add(MAX_AGE_DAYS, 'day').isBefore(toDate())) {
    return formConfig.defaultValues;
  }
  return { ...search, lookupType: lookupTypes.AIRPORTS, dayOfSearch: daysTypes.TODAY };
};
