import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { useFormSelector } from '#/components/form/engine/useFormSelector';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { isEmpty } from '#/components/form/validation/fieldValidator';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import type { FormValues } from '#/models/forms/valuePath';
import { getSiteMarket } from '#/store/sessionSelectors';

import {
  CubaTravelPurposeFields,
  MoreDetails,
  ResidenceFields,
  SaveToProfile,
} from './TravelerFormSections';
import {
  bookingPassengerValidation,
  CONTACT_FIELDS,
  isMissingNumberError,
  type TravelerFormOptions,
} from './travelerRules';
import { IDENTITY_FIELDS } from './travelerIdentity';

interface Props {
  formOptions: TravelerFormOptions;
  totalPassengers: number;
  hasNext: boolean;
  onSubmit: (values: FormValues) => void;
}

const FIRST_TRAVELER_FIELDS = [...IDENTITY_FIELDS, ...CONTACT_FIELDS] as const;

const TravelerFields = memo(({ formOptions }: Pick<Props, 'formOptions'>) => {
  const t = useTranslations();
  const { passengerIndex, passengerType, needsResidence, needsCubaTravelPurpose, profileStatus } =
    formOptions;
  const isInfant = passengerType === 'INFANT';
  return (
    <>
      <View>
        <PersonFields
          names={passengerIndex === 0 ? FIRST_TRAVELER_FIELDS : IDENTITY_FIELDS}
          extraProps={{
            ...(isInfant && { dateOfBirth: { hint: t('NATIVE_INFANT_AGE_HINT') } }),
            email: { hint: t('NATIVE_BOOKING_PAX_INFO_FORM_EMAIL_HINT') },
          }}
        />
        {needsResidence && !isInfant && <ResidenceFields />}
      </View>
      {needsCubaTravelPurpose && <CubaTravelPurposeFields />}
      {!isInfant && <MoreDetails formOptions={formOptions} />}
      {profileStatus && <SaveToProfile formOptions={formOptions} />}
    </>
  );
});

const Form = ({
  formOptions,
  totalPassengers,
  hasNext,
  handleSubmit,
  initialize,
}: Props & InjectedFormProps) => {
  const t = useTranslations();
  const { passengerIndex, passengerType } = formOptions;
  const storeTranslation = useSelector(getSiteMarket);
  const hasInput = useFormSelector(({ values }) => !Object.values(values).every(isEmpty));
  const openPrivacyNotice = () =>
    goToWebview(
      t('NATIVE_BOOKING_PAX_INFO_FORM_PRIVACY_LINK', { storeTranslation }),
      t('NATIVE_PRIVACY_POLICY_TITLE'),
    );
  return (
    <Page
      background="white"
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={() => void handleSubmit()}>
            {t(hasNext ? 'NATIVE_BOOKING_PAX_SELECTION_CTA' : 'NATIVE_FLIGHTSTATUS_DONE')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <View>
        <Text level={2} variant="caption" tone="secondary">
          {t('NATIVE_BOOKING_PAX_INFO_FORM_PLACE', {
            place: passengerIndex + 1,
            total: totalPassengers,
            type: t(`NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_TYPE_${passengerType}`),
          })}
        </Text>
        <Text>{t('NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_DESCRIPTION_NOT_LOGGED_IN')}</Text>
      </View>
      <TravelerFields formOptions={formOptions} />
      <View style={styles.links}>
        <Link onPress={openPrivacyNotice}>{t('NATIVE_PRIVACY_POLICY_TITLE')}</Link>
        {hasInput && (
          <Link onPress={() => initialize({})}>{t('NATIVE_BOOKING_PAX_INFO_FORM_CLEAR')}</Link>
        )}
      </View>
    </Page>
  );
};

export const TravelerForm = withForm<Props>({
  destroyOnUnmount: false,
  enableReinitialize: true,
  validate: (values, { formOptions }) => bookingPassengerValidation(values, formOptions),
  isWarning: isMissingNumberError,
})(Form);

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 16 },
});
