import { StyleSheet } from 'react-native';

import { Link } from '#/components/controls/link';
import { PersonFields } from '#/components/form/person/PersonFields';
import { renderFormUICountrySelect } from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { FormFields } from '#/models/forms/FormFields';

import { FixedValue } from './FixedValue';
import { ScanVisa } from './ScanVisa';

const NUMBER = ['visaNumber'] as const;
const FURTHER = ['visaExpirationDate', 'visaEmisionCountry'] as const;
const labels = {
  visaNumber: 'NATIVE_TIMATIC_VISA_NUMBER_LABEL',
  visaEmisionCountry: 'NATIVE_TIMATIC_CITY_VISA_ISSUED_LABEL',
} as const;

export const VisaFields = ({ hasCamera }: { hasCamera: boolean }) => {
  const t = useTexts();
  const fields = useFormFields<FormFields['timaticVisaInfo']>();
  return (
    <Card padding={16}>
      <Text variant="title" level={2}>
        {t('NATIVE_CKN_APP_SCAN_VISA_DATA')}
      </Text>
      <Link
        containerStyles={styles.help}
        onPress={() =>
          NavigationService.showModal({ screen: ScreenNames.MY_TRIPS_CHECK_IN_TIMATIC_VISA_HELP })
        }
      >
        {t('NATIVE_TIMATIC_VISA_HELP_TITLE')}
      </Link>
      <PersonFields
        names={NUMBER}
        labels={labels}
        additions={{ visaNumber: { maxLength: 25, children: hasCamera && <ScanVisa /> } }}
      />
      <FixedValue
        label={t('NATIVE_TIMATIC_TYPE_OF_VISA_LABEL')}
        value={t('NATIVE_TIMATIC_TYPE_OF_VISA_TOURIST_VISA')}
      />
      <PersonFields names={FURTHER} labels={labels} />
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
  help: { minHeight: 44, marginBottom: 8 },
});
