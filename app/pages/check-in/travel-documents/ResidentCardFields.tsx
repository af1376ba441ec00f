import {
  renderFormUICountrySelect,
  renderFormUIDateInput,
  renderFormUIInputText,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';

import { ReadOnlyField } from './ReadOnlyField';

const CARD = 'NATIVE_TIMATIC_RESIDENCY_DOCUMENT_';

/** The card of somebody who lives in the country of arrival, and so has no stay to tell of. */
export const ResidentCardFields = () => {
  const t = useTranslations();
  const fields = useFormFields<FormFields['timaticVisaInfo']>();
  return (
    <Card padding={16}>
      <Text variant="title" level={2} style={{ marginBottom: 12 }}>
        {t(`${CARD}FORM_TITLE`)}
      </Text>
      <ReadOnlyField label={t(`${CARD}TYPE_OF_DOCUMENT_LABEL`)} value={t(`${CARD}GREEN_CARD`)} />
      {renderFormUIInputText({
        ...fields.text('numberDocument', t(`${CARD}NUMBER_LABEL`), t(`${CARD}NUMBER_PLACEHOLDER`)),
        maxLength: 25,
        autoCapitalize: 'characters',
        autoCorrect: false,
      })}
      {renderFormUICountrySelect(
        fields.country(
          'cardIssuer',
          t(`${CARD}ISSUING_COUNTRY_LABEL`),
          t(`${CARD}ISSUING_COUNTRY_PLACEHOLDER`),
        ),
      )}
      {renderFormUIDateInput(
        fields.text(
          'cardIssueDate',
          t(`${CARD}DATE_OF_ISSUE_LABEL`),
          t(`${CARD}DATE_OF_ISSUE_PLACEHOLDER`),
        ),
      )}
      {renderFormUIDateInput(
        fields.text(
          'cardExpirationDate',
          t(`${CARD}DATE_OF_EXPIRATION_LABEL`),
          t(`${CARD}DATE_OF_EXPIRATION_PLACEHOLDER`),
        ),
      )}
      {renderFormUICountrySelect(
        fields.country(
          'cardCountry',
          t(`${CARD}DESTINATION_COUNTRY_LABEL`),
          t(`${CARD}DESTINATION_COUNTRY_PLACEHOLDER`),
        ),
      )}
    </Card>
  );
};
