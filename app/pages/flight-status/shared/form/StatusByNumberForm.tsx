import { memo } from 'react';

import { FormTabContent } from '#/components/form/FormTabContent';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { formatDateSmallWithYear, toDate } from '#/config/dates';
import TranslateManager from '#/config/TranslateManager';
import { getDigits } from '#/models/forms/getDigits';
import { daysTypes, searchDaysValues } from '#/models/forms/searchDays';
import { lookupTypes } from '#/services/lookupTypes';

import { useToday } from '../useToday';
import { DayPicker } from './DayPicker';
import { type SearchFormProps, useSearchForm } from './useSearchForm';

const getDayOptions = (today: string) => {
  const language = TranslateManager.getInstance().getLanguage();
  return Object.values(daysTypes).map((day) => {
    const date = toDate(today).add(searchDaysValues[day], 'day');
    const name = TranslateManager.get(`NATIVE_FLIGHTSTATUS_${day}`);
    return { value: day, text: `${name}, ${formatDateSmallWithYear(date, language)}` };
  });
};

interface Props extends SearchFormProps {
  onSubmit: () => unknown;
}

export const StatusByNumberForm = memo(({ initialValues, setFormValues, onSubmit }: Props) => {
  const { values, inputs } = useSearchForm(
    { initialValues: { ...initialValues, lookupType: lookupTypes.FLIGHT_NUMBER }, setFormValues },
    ['flightNumber'],
  );
  const options = getDayOptions(useToday());
  const day = inputs.getInputTextProps('dayOfSearch', { editable: false, icon: 'ARROW_DOWN' });

  return (
    <FormTabContent>
      <FormikUIInputText
        {...inputs.getInputTextProps('flightNumber')}
        keyboardType={KeyboardTypes.NUMERIC}
        normalizeText={getDigits}
        onSubmitEditing={onSubmit}
      />
      <DayPicker
        label={day.label}
        onSelect={day.input.onChange}
        options={options}
        value={values.dayOfSearch}
      >
        <FormikUIInputText
          {...day}
          input={{ value: options.find(({ value }) => value === values.dayOfSearch)?.text }}
          isLocked={false}
          showValidationIcon={false}
        />
      </DayPicker>
    </FormTabContent>
  );
});
