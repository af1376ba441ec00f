/*
 * Binds the travel details fields to a form in the store and adds a fixed save button. Pressing it
 * calls the injected `handleSubmit`, which validates the values; if they pass, `onSubmit` stores
 * them and the parent's `onSubmitSuccess` takes over. Invalid values leave the stored details as
 * they were.
 */
import { StyleSheet } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useTranslations } from '#/components/text';
import { PASSENGER_DETAILS_FORM_ID } from '#/models/booking/formIds';
import { setStoredFormPassengerDetail } from '#/store/appActions';

import { isPassportWarning, passengerDetailValidation } from './passengerDetailValidation';
import { PassengerDetailsSections } from './PassengerDetailsSections';

/**
 * The form's own props, such as `handleSubmit`, come from `withForm`; a caller supplies just this
 * one and the form callbacks.
 */
interface Props {
  onPressBenefits: () => unknown;
}

const Form = ({ onPressBenefits, handleSubmit }: Props & InjectedFormProps) => {
  const t = useTranslations();
  return (
    <Page
      background="white"
      footer={
        <PageFooter>
          <ButtonGeneral size="big" onPress={() => void handleSubmit()}>
            {t('NATIVE_BUTTON_SAVE')}
          </ButtonGeneral>
        </PageFooter>
      }
      style={styles.sections}
    >
      <PassengerDetailsSections onPressBenefits={onPressBenefits} />
    </Page>
  );
};

/** The input stays in the store, even if the guest does not save it. */
export const PassengerDetailsForm = withForm<Props>({
  form: PASSENGER_DETAILS_FORM_ID,
  destroyOnUnmount: false,
  validate: (values) => passengerDetailValidation(values),
  isWarning: isPassportWarning,
  // Writes to a different place than the form's own values: typing changes the form, and only this
  // action changes the stored details.
  onSubmit: (values, dispatch) => dispatch(setStoredFormPassengerDetail(values)),
})(Form);

const styles = StyleSheet.create({ sections: { gap: 32 } });
