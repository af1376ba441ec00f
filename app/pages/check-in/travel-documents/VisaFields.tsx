import { StyleSheet, View } from 'react-native';

import { PersonFields } from '#/components/form/person/PersonFields';
import { renderFormUICountrySelect } from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';

import { HelpButton } from '../shared/HelpButton';
import { ReadOnlyField } from './ReadOnlyField';
import { VisaScanButton } from './VisaScanButton';

const NUMBER_FIELDS = ['visaNumber'] as const;
const OTHER_FIELDS = ['visaExpirationDate', 'visaEmisionCountry'] as const;
const labels = { visaNumber: 'NATIVE_TIMATIC_VISA_NUMBER_LABEL' } as const;

export const VisaFields = ({ hasCamera }: { hasCamera: boolean }) => {
  const t = useTranslations();
  const fields = useFormFields<FormFields['timaticVisaInfo']>();
  return (
    <Card padding={16}>
      <View style={styles.header}>
        <Text variant="title" level={2} style={styles.title}>
          {t('NATIVE_CKN_APP_SCAN_VISA_DATA')}
        </Text>
        <HelpButton
          label={t('NATIVE_TIMATIC_VISA_HELP_TITLE')}
          screen="MY_TRIPS_CHECK_IN_TIMATIC_VISA_HELP"
        />
      </View>
      <PersonFields
        names={NUMBER_FIELDS}
        labels={labels}
        extraProps={{ visaNumber: { maxLength: 25, children: hasCamera && <VisaScanButton /> } }}
      />
      <ReadOnlyField
        label={t('NATIVE_TIMATIC_TYPE_OF_VISA_LABEL')}
        value={t('NATIVE_TIMATIC_TYPE_OF_VISA_TOURIST_VISA')}
      />
      <PersonFields names={OTHER_FIELDS} />
      {renderFormUICountrySelect(
        fields.country(
          'visaCountry',
          t('NATIVE_TIMATIC_VISA_APPLICABLE_COUNTRY_LABEL'),
          t('NATIVE_TIMATIC_VISA_APPLICABLE_COUNTRY_PLACEHOLDER'),
        ),
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  title: { flex: 1 },
});
