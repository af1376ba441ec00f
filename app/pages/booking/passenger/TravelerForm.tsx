import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Link } from '#/components/controls/link';
import { useFormContent } from '#/components/form/engine/useFormContent';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { isEmpty } from '#/components/form/validation/fieldValidator';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTexts } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import type { FormValues } from '#/models/forms/valuePath';
import { getSiteMarket } from '#/store/sessionSelectors';

import { CubaStatement, MoreDetails, Residence, SaveToProfile } from './FurtherSections';
import {
  bookingPassengerValidation,
  CONTACT,
  isMissingNumber,
  type TravelerFacts,
} from './travelerRules';
import { IDENTITY } from './whoIsTyped';

interface Props {
  facts: TravelerFacts;
  totalPassengers: number;
  /** There is another place to fill in after this one. */
  hasNext: boolean;
  onSubmit: (values: FormValues) => void;
}

const FIRST_PERSON = [...IDENTITY, ...CONTACT] as const;

const Questions = memo(({ facts }: Pick<Props, 'facts'>) => {
  const { passengerIndex, passengerType, asksResidence, asksCubaPurpose, standing } = facts;
  const isInfant = passengerType === 'INFANT';
  return (
    <>
      <View>
        <PersonFields names={passengerIndex === 0 ? FIRST_PERSON : IDENTITY} />
        {asksResidence && !isInfant && <Residence />}
      </View>
      {asksCubaPurpose && <CubaStatement />}
      {!isInfant && <MoreDetails facts={facts} />}
      {standing && <SaveToProfile facts={facts} />}
    </>
  );
});

const Form = ({
  facts,
  totalPassengers,
  hasNext,
  handleSubmit,
  initialize,
}: Props & InjectedFormProps) => {
  const t = useTexts();
  const { passengerIndex, passengerType } = facts;
  const storeTranslation = useSelector(getSiteMarket);
  const isBegun = useFormContent(({ values }) => !Object.values(values).every(isEmpty));
  const openPrivacyNotice = () =>
    goToWebview(
      t('NATIVE_BOOKING_PAX_INFO_FORM_PRIVACY_LINK', { storeTranslation }),
      t('NATIVE_PRIVACY_POLICY_TITLE'),
    );
  return (
    <Page
      ground="white"
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={() => void handleSubmit()}>
            {t(hasNext ? 'NATIVE_BOOKING_PAX_SELECTION_CTA' : 'NATIVE_FLIGHTSTATUS_DONE')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <View>
        <Text level={2} variant="caption" tone="quiet">
          {t('NATIVE_BOOKING_PAX_INFO_FORM_PLACE', {
            place: passengerIndex + 1,
            total: totalPassengers,
            type: t(`NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CARD_TYPE_${passengerType}`),
          })}
        </Text>
        <Text>{t('NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_DESCRIPTION_NOT_LOGGED_IN')}</Text>
      </View>
      <Questions facts={facts} />
      <View style={styles.links}>
        <Link onPress={openPrivacyNotice}>{t('NATIVE_PRIVACY_POLICY_TITLE')}</Link>
        {isBegun && (
          <Link onPress={() => initialize({})}>{t('NATIVE_BOOKING_PAX_INFO_FORM_CLEAR')}</Link>
        )}
      </View>
    </Page>
  );
};

/** Asks who takes a place of the booking. What was typed stays until the booking ends. */
export const TravelerForm = withForm<Props>({
  destroyOnUnmount: false,
  enableReinitialize: true,
  validate: (values, { facts }) => bookingPassengerValidation(values, facts),
  isWarning: isMissingNumber,
})(Form);

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 16 },
});
