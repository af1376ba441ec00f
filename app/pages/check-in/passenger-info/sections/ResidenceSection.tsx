import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useFormValue } from '#/components/form/engine/useFormSelector';
import { useFormController } from '#/components/form/engine/withForm';
import { FormikUIInputState } from '#/components/form/FormikUIInputPicker';
import { RadioRow } from '#/components/form/RadioRow';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';
import { setResident } from '#/store/cart/insuranceActions';

import { asksCountryOfResidence } from '../completeness';
import { usePassenger } from '../PassengerContext';
import { ListOfCountryEn } from '../usaStates';

const STATES = ListOfCountryEn.map((state) => ({ ...state, key: state.value }));

/**
 * Asks whether the traveler lives in the United States, and in which state. The insurance depends
 * on it.
 */
export const ResidenceSection = () => {
  const t = useTranslations();
  const dispatch = useDispatch();
  const { passengerIndex, form } = usePassenger();
  const residence = useSelector(({ travelersResidence }: RootState) =>
    travelersResidence.find((entry) => entry.passengerIndex === passengerIndex),
  );
  const { change, getValues } = useFormController();
  const matchCountry = (isLivingInUSA: boolean) => {
    if (
      asksCountryOfResidence(getValues()) &&
      isLivingInUSA !== (getValues().passportResidence === 'US')
    ) {
      change('passportResidence', isLivingInUSA ? 'US' : '');
    }
  };
  const saveResidence = (isLivingInUSA: boolean) => {
    const selectedUSAState = residence?.selectedUSAState ?? '';
    dispatch(setResident({ passengerIndex, traveler: form, isLivingInUSA, selectedUSAState }));
  };
  const select = (isLivingInUSA: boolean) => {
    saveResidence(isLivingInUSA);
    matchCountry(isLivingInUSA);
  };
  // The country of residence also answers this question.
  const country = useFormValue('passportResidence');
  const syncWithCountry = useEffectEvent(() => {
    const livesInUSA = country === 'US';
    const isAsked = asksCountryOfResidence(getValues());
    if (country && isAsked && residence?.isLivingInUSA !== livesInUSA) saveResidence(livesInUSA);
  });
  useEffect(() => syncWithCountry(), [country]);
  const selectState = (code: unknown) => {
    const state = ListOfCountryEn.find(({ value }) => value === code);
    if (residence && state) dispatch(setResident({ ...residence, selectedUSAState: state }));
  };
  const state = residence?.selectedUSAState;

  return (
    <Card padding={16}>
      <Text variant="title" level={2} style={styles.title}>
        {t('NATIVE_MYB_TRAVELER_INSURANCE_LIVING_USA')}
      </Text>
      <View
        role="radiogroup"
        aria-label={t('NATIVE_MYB_TRAVELER_INSURANCE_LIVING_USA')}
        style={styles.group}
      >
        <RadioRow isSelected={residence?.isLivingInUSA === true} onPress={() => select(true)}>
          <Text style={styles.text}>{t('TRANSACT_BKN_INSURANCE_RESIDE_USA_MOBILE')}</Text>
        </RadioRow>
        {residence?.isLivingInUSA && (
          <FormikUIInputState
            innerProps={{
              label: t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_RESIDENCE_COUNTRY'),
              placeholder: t('NATIVE_BOOKING_PAX_INFO_FORM_LABEL_RESIDENCE_PLACEHOLDER'),
              editable: false,
              enabledOnPress: true,
              icon: 'ARROW_DOWN',
              input: { value: state ? state.value : '', onChange: selectState },
            }}
            stateOptions={STATES}
            originPageName="passenger-info"
          />
        )}
        <RadioRow isSelected={residence?.isLivingInUSA === false} onPress={() => select(false)}>
          <Text style={styles.text}>{t('NATIVE_MYB_TRAVELER_INSURANCE_NOT_LIVING_USA')}</Text>
        </RadioRow>
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 12 },
  text: { flex: 1 },
  group: { gap: 8 },
});
