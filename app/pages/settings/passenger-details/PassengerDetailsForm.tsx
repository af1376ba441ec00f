import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { PASSENGER_DETAILS_FORM_ID } from '#/models/booking/formIds';
import { setStoredFormPassengerDetail } from '#/store/appActions';

import { passengerDetailValidation } from './passengerDetailValidation';
import {
  EmergencySection,
  FrequentFlyerSection,
  PassportSection,
  PersonalSection,
  type SectionProps,
} from './sections';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    passengerDetails:
      | 'firstName'
      | 'lastName'
      | 'gender'
      | 'dateOfBirth'
      | 'email'
      | 'phone'
      | 'frequentFlyerProgram'
      | 'frequentFlyerNumber'
      | 'ktn'
      | `passport${'Number' | 'Expiry' | 'Issuer' | 'Nationality' | 'Residence'}`
      | `emergencyContact${'FirstName' | 'LastName' | 'PhoneNumber' | 'Relationship'}`;
  }
}

interface Props extends Omit<SectionProps, 'dispatch'> {
  onPressBenefits: () => unknown;
}

const Form = ({
  countryContent,
  storefront,
  onPressBenefits,
  dispatch,
  handleSubmit,
}: Props & InjectedFormProps) => {
  const t = useTexts();
  const shared = { dispatch, countryContent, storefront };
  return (
    <View style={styles.form}>
      <FormScrollView contentContainerStyle={styles.sections}>
        <PersonalSection {...shared} />
        <FrequentFlyerSection {...shared} onPressBenefits={onPressBenefits} />
        <PassportSection {...shared} />
        <EmergencySection {...shared} />
      </FormScrollView>
      <View style={styles.footer}>
        <ButtonGeneral size="big" onPress={() => void handleSubmit()}>
          {t('NATIVE_BUTTON_SAVE')}
        </ButtonGeneral>
      </View>
    </View>
  );
};

/** What a guest wants to fill in only once. It stays in the form, also unsaved. */
export const PassengerDetailsForm = withForm<Props>({
  form: PASSENGER_DETAILS_FORM_ID,
  destroyOnUnmount: false,
  validate: (values) => passengerDetailValidation(values),
  onSubmit: (values, dispatch) => dispatch(setStoredFormPassengerDetail(values)),
})(Form);

const styles = StyleSheet.create({
  form: { flex: 1, backgroundColor: colors.WHITE },
  sections: { gap: 32, padding: 16, paddingBottom: 40 },
  footer: {
    padding: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
});
