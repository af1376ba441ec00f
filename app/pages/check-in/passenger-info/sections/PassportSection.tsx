import {
  renderFormUICountrySelect,
  renderFormUIInputText,
  renderProfileInputDate,
} from '#/components/form/renderFields';
import { Text, useTexts } from '#/components/text';
import { showDate } from '#/models/forms/dateText';
import { useSelector } from 'react-redux';
import type { RootState } from '#/store/asyncActions';

import { asksPassport } from '../completeness';
import { type FormContent, sections } from '../passengerForm';
import { useFormValue } from '../useFormContent';
import { FormSection } from './FormSection';
import { Summary } from './Summary';
import { useFields } from './useFields';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT';

const Residence = () => {
  const t = useTexts();
  const fields = useFields();
  return (
    <>
      {renderFormUICountrySelect(
        fields.country(
          'passportResidence',
          t(`${FIELD}_RESIDENCY`),
          t(`${FIELD}_RESIDENCY_PLACEHOLDER`),
        ),
      )}
      <Text variant="caption" tone="quiet">
        {t('NATIVE_CKI_APP_TRAVELDOCS_PASSPORT_INFO_COUNTRY_RESIDENCE')}
      </Text>
    </>
  );
};

const Passport = () => {
  const t = useTexts();
  const fields = useFields();
  return (
    <>
      {renderFormUIInputText({
        ...fields.text('passportNumber', t(FIELD), t(`${FIELD}_PLACEHOLDER`)),
        maxLength: 15,
        autoCapitalize: 'characters',
        autoCorrect: false,
      })}
      {renderFormUICountrySelect(
        fields.country('passportIssuer', t(`${FIELD}_ISSUER`), t(`${FIELD}_ISSUER_PLACEHOLDER`)),
      )}
      {renderProfileInputDate({ name: 'passportExpiry', label: t(`${FIELD}_EXPIRY`) })}
      {renderFormUICountrySelect(
        fields.country(
          'passportNationality',
          t(`${FIELD}_NATIONALITY`),
          t(`${FIELD}_NATIONALITY_PLACEHOLDER`),
        ),
      )}
      <Residence />
    </>
  );
};

/** The papers of the traveller, or only where they live when the country of arrival wants no more. */
export const PassportSection = () => {
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const isRequired = useFormValue('requiredTravelDocument');
  const isHeld = useFormValue('hasTravelDocument');
  const hasWholePassport = asksPassport({
    requiredTravelDocument: isRequired,
    hasTravelDocument: isHeld,
  });

  const summarize = ({ values }: FormContent) => {
    const nameOf = (field: string) =>
      countries.find(({ value }) => value === values[field])?.name ?? '';
    const residence = {
      field: 'passportResidence',
      label: `${FIELD}_RESIDENCY` as const,
      text: nameOf('passportResidence'),
    };
    if (!hasWholePassport) return [residence];
    return [
      { field: 'passportNumber', label: FIELD } as const,
      {
        field: 'passportIssuer',
        label: `${FIELD}_ISSUER` as const,
        text: nameOf('passportIssuer'),
      },
      {
        field: 'passportExpiry',
        label: `${FIELD}_EXPIRY` as const,
        text: showDate(String(values.passportExpiry ?? '')),
      },
      {
        field: 'passportNationality',
        label: `${FIELD}_NATIONALITY` as const,
        text: nameOf('passportNationality'),
      },
      residence,
    ];
  };
  return (
    <FormSection section={sections.PASSPORT_INFO} summary={<Summary lines={summarize} />}>
      {hasWholePassport ? <Passport /> : <Residence />}
    </FormSection>
  );
};
