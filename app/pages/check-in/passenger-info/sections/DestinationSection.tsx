import { useSelector } from 'react-redux';

import { addressStateList } from '#/components/form/countryPicker';
import { type FormContent, useFormValue } from '#/components/form/engine/useFormContent';
import { useFormController } from '#/components/form/engine/withForm';
import {
  renderCheckBox,
  renderFormUICountrySelect,
  renderFormUIDropDown,
  renderFormUIInputText,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { Text, useTexts } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';
import type { RootState } from '#/store/asyncActions';

import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { Summary } from './Summary';

const FIELD = 'NATIVE_DESTINATION_SECTION_';
const TRANSIT = 'NATIVE_CONTACT_TRACING_DESTINATION_TRANSIT_';
const LONGEST = 25;

const State = ({ country, isTransit }: { country: unknown; isTransit: boolean }) => {
  const t = useTexts();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const label = t(isTransit ? `${TRANSIT}STATE_LABEL` : `${FIELD}LABEL_ESTATE`);
  const placeholder = t(`${FIELD}LABEL_ESTATE_PLACEHOLDER`);
  const options = addressStateList(country);
  return options.length > 0
    ? renderFormUIDropDown({ ...fields.picker('destinationState', label, placeholder), options })
    : renderFormUIInputText({
        ...fields.text('destinationState', label, placeholder),
        maxLength: LONGEST,
      });
};

const Address = ({ isTransit }: { isTransit: boolean }) => {
  const t = useTexts();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const country = useFormValue('destinationCountry');
  const { change } = useFormController();
  const city = renderFormUIInputText({
    ...fields.text(
      'destinationCity',
      t(isTransit ? `${TRANSIT}CITY_LABEL` : `${FIELD}LABEL_CITY`),
      t(`${FIELD}LABEL_CITY_PLACEHOLDER`),
    ),
    maxLength: LONGEST,
  });
  if (isTransit) {
    return (
      <>
        {city}
        <State country="US" isTransit />
        {renderFormUIInputText({
          ...fields.text(
            'finalDestination',
            t(`${TRANSIT}FINAL_DESTINATION_LABEL`),
            t(`${TRANSIT}FINAL_DESTINATION_PLACEHOLDER`),
          ),
          maxLength: LONGEST,
        })}
      </>
    );
  }
  return (
    <>
      {renderFormUICountrySelect({
        ...fields.country(
          'destinationCountry',
          t(`${FIELD}COUNTRY`),
          t(`${FIELD}COUNTRY_PLACEHOLDER`),
        ),
        // The state was one of the former country.
        onChange: (chosen, former) => chosen !== former && change('destinationState', ''),
      })}
      {renderFormUIInputText({
        ...fields.text(
          'destinationAddress',
          t(`${FIELD}LABEL_ADDRESS`),
          t(`${FIELD}LABEL_ADDRESS_PLACEHOLDER`),
        ),
        maxLength: LONGEST,
      })}
      {city}
      <State country={country} isTransit={false} />
      {renderFormUIInputText({
        ...fields.text(
          'destinationZipCode',
          t(`${FIELD}LABEL_ZIP`),
          t(`${FIELD}LABEL_ZIP_PLACEHOLDER`),
        ),
        maxLength: LONGEST,
      })}
    </>
  );
};

/** Where the traveller stays, or through which city they only pass. */
export const DestinationSection = () => {
  const t = useTexts();
  const { isContactTracingUSA, isFirstOfSeveral } = usePassenger();
  const isTransit = Boolean(useFormValue('isUSATransit'));
  const countries = useSelector(({ country }: RootState) => country.countryContent);

  const summarize = ({ values }: FormContent) =>
    isTransit
      ? [
          { field: 'destinationCity', label: `${TRANSIT}CITY_LABEL` as const },
          { field: 'destinationState', label: `${TRANSIT}STATE_LABEL` as const },
          { field: 'finalDestination', label: `${TRANSIT}FINAL_DESTINATION_LABEL` as const },
        ]
      : [
          {
            field: 'destinationCountry',
            label: `${FIELD}COUNTRY` as const,
            text: countries.find(({ value }) => value === values.destinationCountry)?.name,
          },
          { field: 'destinationAddress', label: `${FIELD}LABEL_ADDRESS` as const },
          { field: 'destinationCity', label: `${FIELD}LABEL_CITY` as const },
          { field: 'destinationState', label: `${FIELD}LABEL_ESTATE` as const },
          { field: 'destinationZipCode', label: `${FIELD}LABEL_ZIP` as const },
        ];

  return (
    <FormSection section={sections.DESTINATION_INFO} summary={<Summary lines={summarize} />}>
      {isContactTracingUSA && (
        <>
          <Text>{t('NATIVE_CONTACT_TRACING_DESTINATION_SECTION_SUBTITLE')}</Text>
          {renderCheckBox(t(`${TRANSIT}CHECKBOX`), 'isUSATransit')}
        </>
      )}
      <Address isTransit={isTransit} />
      {isFirstOfSeveral && renderCheckBox(t(`${FIELD}LABEL_ALL_PAX`), 'destinationForAllPax')}
    </FormSection>
  );
};
