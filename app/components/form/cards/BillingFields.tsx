/*
 * Provides the billing address and contact parts of the card forms. Both write through the shared
 * inputs helper and take the country list from the store. The submit key leads from street to
 * number, city, postal code, phone and finally email, across the two components, so ContactFields
 * should be on the same page as AddressFields. The choice of country decides how the state is
 * entered.
 */
import { useSelector } from 'react-redux';

import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { Text } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import { getAtPath } from '#/models/forms/valuePath';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';
import { countryOptionList, stateOptionList } from '../countryOptions';
import { FormikUIInputPhone } from '../FormikUIInputPhone';
import { FormikUIInputCountry, FormikUIInputState } from '../FormikUIInputPicker';
import { FormikUIInputText } from '../text/FormikUIInputText';
import { asText } from '../validation/fieldValidator';
import { styles } from './cardForm.styles';
import { keys, names } from './creditCardConfig';
import type { CardForm } from './useCardForm';

const PAGE = 'Profile';

/**
 * The field can't be typed in; a press opens the picker instead, as far as enabledOnPress allows
 * it.
 */
const picker = { editable: false, icon: 'ARROW_DOWN', showValidationIcon: false } as const;

/**
 * Passing countries limits the country picker to those values, adds a hint to it and switches the
 * postal code to a numeric keyboard. Without it, every country in the store is offered.
 */
interface AddressFieldsProps extends CardForm {
  countries?: readonly string[];
  /** Also shows the state before the postal code. */
  startsWithCountry?: boolean;
}

export const AddressFields = (props: AddressFieldsProps) => {
  const { form, inputs, isEditable: editable, countries, startsWithCountry = false } = props;
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  // The value sits in a nested object, so it is read by its path in names, while the inputs are
  // looked up by their short keys.
  const country = asText(getAtPath(form.values, names.country));
  const stateOptions = stateOptionList(country);
  const street = (
    <>
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.addressOne, {
          editable,
          autoCapitalize: 'words',
          autoCorrect: false,
        })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.addressTwo)}
      />
      <FormikUIInputText
        // House numbers in Mexico can be "14-B", or "S/N" if there is none.
        {...inputs.getInputTextProps(keys.addressTwo, {
          editable,
          autoCapitalize: 'characters',
          autoCorrect: false,
        })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.city)}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.city, { editable, autoCorrect: false })}
        onSubmitEditing={inputs.handleSubmitEditing(keys.zipCode)}
      />
    </>
  );
  const zipCode = (
    <FormikUIInputText
      {...inputs.getInputTextProps(keys.zipCode, {
        editable,
        // Postal codes of other countries can contain letters.
        keyboardType: countries ? KeyboardTypes.NUMERIC : KeyboardTypes.DEFAULT,
        autoCapitalize: 'characters',
        autoCorrect: false,
      })}
      onSubmitEditing={inputs.handleSubmitEditing(keys.phoneNumber)}
    />
  );
  // A state belongs to one country, so resetState empties it: after US and TX, a switch to MX must
  // not leave TX behind. The final false skips validation for this step.
  const countryPicker = (
    <FormikUIInputCountry
      countryOptions={countryOptionList(countryContent).filter(
        ({ value }) => !countries || countries.includes(value),
      )}
      innerProps={inputs.getInputTextProps(keys.country, {
        ...picker,
        enabledOnPress: editable,
        hint: countries && TranslateManager.get('NATIVE_MY_PAYMENT_COUNTRIES'),
      })}
      originPageName={PAGE}
      resetState={() => form.setFieldValue(names.state, '', false)}
    />
  );
  // There are three cases. With no country yet, the picker is shown but can't be opened; with a
  // country that has known states, it can; for a country without any, a text field labelled as
  // optional takes its place.
  const state =
    country !== '' && stateOptions.length === 0 ? (
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.state, { editable })}
        label={TranslateManager.get('NATIVE_ADD_CARD_STATE_OPTIONAL')}
        placeholder=""
      />
    ) : (
      <FormikUIInputState
        innerProps={inputs.getInputTextProps(keys.state, {
          ...picker,
          enabledOnPress: editable && country !== '',
        })}
        originPageName={PAGE}
        stateOptions={stateOptions}
      />
    );
  // The default order is street, postal code, country, state. With startsWithCountry it becomes
  // country, street, state, postal code. The submit key follows the same chain in both, as it
  // skips the pickers.
  return (
    <>
      <Text variant="title" level={2} style={styles.heading}>
        {TranslateManager.get('NATIVE_ADD_CARD_ADDRESS')}
      </Text>
      {startsWithCountry && countryPicker}
      {street}
      {startsWithCountry ? (
        <>
          {state}
          {zipCode}
        </>
      ) : (
        <>
          {zipCode}
          {countryPicker}
          {state}
        </>
      )}
    </>
  );
};

/**
 * The phone input edits two form values at once, the country and the number. For a new card its
 * country starts out empty; for a saved one it doesn't.
 */
export const ContactFields = ({ inputs, isEditable: editable, card }: CardForm) => {
  const countryContent = useSelector(({ country }: RootState) => country.countryContent);
  const storefront = useSelector(getStorefront);
  return (
    <>
      <FormikUIInputPhone
        {...inputs.getInputPhoneProps(
          { key: keys.isoCode, props: { enabledOnPress: editable } },
          { key: keys.phoneNumber, props: { editable } },
        )}
        countryContent={countryContent}
        countryInputInitiallyEmpty={!card}
        onSubmitEditing={inputs.handleSubmitEditing(keys.email)}
        originPageName={PAGE}
        storefront={storefront}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps(keys.email, {
          editable,
          keyboardType: KeyboardTypes.EMAIL_ADDRESS,
          autoCorrect: false,
        })}
        isPaymentInput
      />
    </>
  );
};
