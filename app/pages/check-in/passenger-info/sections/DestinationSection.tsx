import { useSelector } from 'react-redux';

import { addressStateList } from '#/components/form/countryOptions';
import { type FormSnapshot, useFormValue } from '#/components/form/engine/useFormSelector';
import { useFormController } from '#/components/form/engine/withForm';
import {
  renderCheckBox,
  renderFormUICountrySelect,
  renderFormUIDropDown,
  renderFormUIInputText,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { Text, useTranslations } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';
import type { RootState } from '#/store/asyncActions';

import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { SectionSummary } from './SectionSummary';

const TEXT_PREFIX = 'NATIVE_DESTINATION_SECTION_';
const TRANSIT_TEXT_PREFIX = 'NATIVE_CONTACT_TRACING_DESTINATION_TRANSIT_';

const StateField = ({ country, isTransit }: { country: unknown; isTransit: boolean }) => {
  const t = useTranslations();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const label = t(isTransit ? `${TRANSIT_TEXT_PREFIX}STATE_LABEL` : `${TEXT_PREFIX}LABEL_ESTATE`);
  const placeholder = t(`${TEXT_PREFIX}LABEL_ESTATE_PLACEHOLDER`);
  const options = addressStateList(country);
  return options.length > 0
    ? renderFormUIDropDown({ ...fields.picker('destinationState', label, placeholder), options })
    : renderFormUIInputText(fields.text('destinationState', label, placeholder));
};

const Address = ({ isTransit }: { isTransit: boolean }) => {
  const t = useTranslations();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const country = useFormValue('destinationCountry');
  const { change } = useFormController();
  const city = renderFormUIInputText(
    fields.text(
      'destinationCity',
      t(isTransit ? `${TRANSIT_TEXT_PREFIX}CITY_LABEL` : `${TEXT_PREFIX}LABEL_CITY`),
      t(`${TEXT_PREFIX}LABEL_CITY_PLACEHOLDER`),
    ),
  );
  if (isTransit) {
    return (
      <>
        {city}
        <StateField country="US" isTransit />
        {renderFormUIInputText(
          fields.text(
            'finalDestination',
            t(`${TRANSIT_TEXT_PREFIX}FINAL_DESTINATION_LABEL`),
            t(`${TRANSIT_TEXT_PREFIX}FINAL_DESTINATION_PLACEHOLDER`),
          ),
        )}
      </>
    );
  }
  return (
    <>
      {renderFormUICountrySelect({
        ...fields.country(
          'destinationCountry',
          t(`${TEXT_PREFIX}COUNTRY`),
          t(`${TEXT_PREFIX}COUNTRY_PLACEHOLDER`),
        ),
        onChange: (selected, previous) => selected !== previous && change('destinationState', ''),
      })}
      {renderFormUIInputText(
        fields.text(
          'destinationAddress',
          t(`${TEXT_PREFIX}LABEL_ADDRESS`),
          t(`${TEXT_PREFIX}LABEL_ADDRESS_PLACEHOLDER`),
        ),
      )}
      {city}
      <StateField country={country} isTransit={false} />
      {renderFormUIInputText(
        fields.text(
          'destinationZipCode',
          t(`${TEXT_PREFIX}LABEL_ZIP`),
          t(`${TEXT_PREFIX}LABEL_ZIP_PLACEHOLDER`),
        ),
      )}
    </>
  );
};

export const DestinationSection = () => {
  const t = useTranslations();
  const { isContactTracingUSA, isFirstOfSeveral } = usePassenger();
  const isTransit = Boolean(useFormValue('isUSATransit'));
  const countries = useSelector(({ country }: RootState) => country.countryContent);

  const summarize = ({ values }: FormSnapshot) =>
    isTransit
      ? [
          { field: 'destinationCity', label: `${TRANSIT_TEXT_PREFIX}CITY_LABEL` as const },
          { field: 'destinationState', label: `${TRANSIT_TEXT_PREFIX}STATE_LABEL` as const },
          {
            field: 'finalDestination',
            label: `${TRANSIT_TEXT_PREFIX}FINAL_DESTINATION_LABEL` as const,
          },
        ]
      : [
          {
            field: 'destinationCountry',
            label: `${TEXT_PREFIX}COUNTRY` as const,
            text: countries.find(({ value }) => value === values.destinationCountry)?.name,
          },
          { field: 'destinationAddress', label: `${TEXT_PREFIX}LABEL_ADDRESS` as const },
          { field: 'destinationCity', label: `${TEXT_PREFIX}LABEL_CITY` as const },
          { field: 'destinationState', label: `${TEXT_PREFIX}LABEL_ESTATE` as const },
          { field: 'destinationZipCode', label: `${TEXT_PREFIX}LABEL_ZIP` as const },
        ];

  return (
    <FormSection section={sections.DESTINATION_INFO} summary={<SectionSummary lines={summarize} />}>
      {isContactTracingUSA && (
        <>
          <Text>{t('NATIVE_CONTACT_TRACING_DESTINATION_SECTION_SUBTITLE')}</Text>
          {renderCheckBox(t(`${TRANSIT_TEXT_PREFIX}CHECKBOX`), 'isUSATransit')}
        </>
      )}
      <Address isTransit={isTransit} />
      {isFirstOfSeveral && renderCheckBox(t(`${TEXT_PREFIX}LABEL_ALL_PAX`), 'destinationForAllPax')}
    </FormSection>
  );
};
