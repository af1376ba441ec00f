import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { getCubanOptionsList } from '#/components/form/cubaPurposes';
import { useFormSelector, useFormValue } from '#/components/form/engine/useFormSelector';
import { useFormController } from '#/components/form/engine/withForm';
import { PersonFields } from '#/components/form/person/PersonFields';
import {
  renderCheckBox,
  renderFormUICountrySelect,
  renderFormUIDropDown,
  renderFormUIStatePicker,
  renderSelectableGroup,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { FormFields } from '#/models/forms/FormFields';
import { getMember } from '#/store/sessionSelectors';

import {
  COMPANY_FIELDS,
  CONTACT_FIELDS,
  isMissingNumberError,
  PROGRAM_FIELDS,
  type TravelerFormOptions,
} from './travelerRules';
import { needsNickname, getProfileStatus } from './travelerIdentity';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    bookingTraveler:
      | 'countryCode'
      | 'stateCode'
      | 'restrictionsHabanaId'
      | 'cubanAssetsControlRegulations'
      | 'save';
  }
}

type TravelerFieldName = FormFields['bookingTraveler'];

const StatePicker = () => {
  const t = useTranslations();
  const fields = useFormFields<TravelerFieldName>();
  return renderFormUIStatePicker({
    ...fields.picker(
      'stateCode',
      t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_RESIDENCE_COUNTRY'),
      t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_RESIDENCE_PLACEHOLDER'),
    ),
    countryCode: 'US',
  });
};

export const ResidenceFields = () => {
  const t = useTranslations();
  const fields = useFormFields<TravelerFieldName>();
  const country = useFormValue('countryCode');
  const { change } = useFormController();
  const LABEL = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_RESIDENCY';
  return (
    <View>
      {renderFormUICountrySelect({
        ...fields.country('countryCode', t(LABEL), t(`${LABEL}_PLACEHOLDER`)),
        onChange: (country, previousCountry) =>
          country !== previousCountry && change('stateCode', null),
      })}
      {country === 'US' && <StatePicker />}
    </View>
  );
};

/** The law of the United States requires a reason for flights to Cuba. */
export const CubaTravelPurposeFields = () => {
  const t = useTranslations();
  const fields = useFormFields<TravelerFieldName>();
  return (
    <View style={styles.section}>
      <Text variant="title" level={2}>
        {t('INIT_CUBA_TRAVELING_CUBA')}
      </Text>
      <Text>{t('NATIVE_CKI_CUBA_FILL_FORM')}</Text>
      {renderFormUIDropDown({
        ...fields.picker('restrictionsHabanaId', t('NATIVE_CKI_CUBA_TRAVELER_REASON')),
        options: getCubanOptionsList({ isBooking: true }),
        showSearch: false,
      })}
      {renderCheckBox(t('NATIVE_APP_CUBA_STATE_BOOK_FLIGHT'), 'cubanAssetsControlRegulations')}
    </View>
  );
};

export const MoreDetails = ({ formOptions }: { formOptions: TravelerFormOptions }) => {
  const t = useTranslations();
  const [isOpened, setIsOpened] = useState(false);
  const isFirst = formOptions.passengerIndex === 0;
  const names = [...(isFirst ? [] : CONTACT_FIELDS), ...PROGRAM_FIELDS, ...COMPANY_FIELDS];
  const hasError = useFormSelector(({ errors }) =>
    names.some((name) => errors[name] && !isMissingNumberError(errors[name])),
  );
  if (hasError && !isOpened) setIsOpened(true);
  return (
    <ExpandableBox
      title={t('NATIVE_BOOKING_PAX_INFO_FORM_MORE')}
      expanded={isOpened}
      onToggle={() => setIsOpened(!isOpened)}
    >
      <View>
        {!isFirst && <PersonFields names={CONTACT_FIELDS} />}
        <PersonFields names={PROGRAM_FIELDS} />
        <Link
          containerStyles={styles.help}
          onPress={() => NavigationService.showModal({ screen: ScreenNames.BOOKING_HELP_REDRESS })}
        >
          {t('NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_TITLE')}
        </Link>
        <PersonFields names={COMPANY_FIELDS} />
      </View>
    </ExpandableBox>
  );
};

const NICKNAME = ['nickname'] as const;

export const SaveToProfile = ({ formOptions }: { formOptions: TravelerFormOptions }) => {
  const t = useTranslations();
  const member = useSelector(getMember);
  const hasNickname = useFormSelector(({ values }) => needsNickname(values, formOptions));
  const canBeSaved = useFormSelector(
    ({ values }) => getProfileStatus(values, formOptions) !== 'member',
  );
  const question = t('NATIVE_BOOKING_PAX_INFO_FORM_SUBTITLE_SAVE_ON_PROFILE', {
    name: member?.passengerData.firstName ?? '',
  });
  if (!canBeSaved) return null;
  return (
    <View>
      {renderSelectableGroup(question, 'save', [
        { key: 'yes', value: true, label: t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_SAVE_ON_PROFILE') },
        {
          key: 'no',
          value: false,
          label: t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_DONT_SAVE_ON_PROFILE'),
        },
      ])}
      {hasNickname && <PersonFields names={NICKNAME} />}
    </View>
  );
};

const styles = StyleSheet.create({ section: { gap: 12 }, help: { marginBottom: 24 } });
