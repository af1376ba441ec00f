import { memo } from 'react';
import { View } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import TranslateManager from '#/config/TranslateManager';
import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import {
  findShownCountry,
  getDialCodeTexts,
  openDialCodePicker,
  parsePhoneNumber,
} from './dialCode';
import type { FieldBinding } from './engine/Field';
import { type FieldReference, useFieldReference } from './focusNextField';
import { styles } from './phone.styles';
import { UIInputText } from './text/UIInputText';
import { asPhone, asText } from './validation/fieldValidator';

export interface FormUIInputPhoneProps {
  countryContent: readonly CountryInfo[];
  storefront: string;
  countryFieldLabel?: string;
  label?: string;
  placeholder?: string;
  refName?: string;
  referenceContainer?: FieldReference[] | null;
  onSubmitEditing?(name: string, references: FieldReference[] | null | undefined): void;
  clearButton?: boolean;
  maxLength?: number;
  enabled?: boolean;
  countryInputInitiallyEmpty?: boolean;
  showRightIcons?: boolean;
}

/**
 * The phone field for forms in the store. Country and number are one value of the form. Schema
 * forms use `FormikUIInputPhone`.
 */
const FormUIInputPhoneView = ({
  input,
  meta,
  countryContent,
  storefront,
  countryFieldLabel,
  label = '',
  placeholder = '',
  refName = '',
  referenceContainer,
  onSubmitEditing,
  clearButton = true,
  maxLength,
  enabled = true,
  countryInputInitiallyEmpty = false,
  showRightIcons = true,
}: FormUIInputPhoneProps & FieldBinding) => {
  useFieldReference(referenceContainer, refName, input.ref);

  const phone = asPhone(input.value);
  const country = findShownCountry({
    isoCode: phone.isoCode,
    storefront,
    startsEmpty: countryInputInitiallyEmpty,
    countryContent,
  });
  const dialCode = getDialCodeText(country, countryContent);
  const phoneNumber = phone.phoneNumber ?? '';
  const texts = getDialCodeTexts();
  const storeCountry = useStableCallback((isoCode: string) => {
    // The field can show the country of the market for a number that was saved without one.
    const isCountryMissing = phoneNumber && !phone.isoCode;
    if (isCountryMissing || isoCode !== country) input.onChange({ phoneNumber, isoCode });
  });
  const showsError = meta.touched || meta.submitFailed;

  return (
    <View style={styles.row}>
      <View style={styles.country}>
        <UIInputText
          editable={false}
          icon={enabled ? 'ARROW_DOWN' : null}
          label={countryFieldLabel ?? texts.label}
          onPress={
            enabled
              ? () => openDialCodePicker(countryContent, country, 'Country', storeCountry)
              : undefined
          }
          placeholder={texts.placeholder}
          showRightIcons={showRightIcons}
          showValidationIcon={false}
          value={dialCode}
        />
      </View>
      <View style={styles.number}>
        <UIInputText
          clearButton={clearButton}
          editable={enabled}
          error={
            meta.error && showsError
              ? TranslateManager.getWithValidation(meta.error, { data: dialCode })
              : ''
          }
          innerRef={input.ref}
          keyboardType="phone-pad"
          label={label}
          maxLength={maxLength}
          name={`${input.name}.phoneNumber`}
          onBlur={input.onBlur}
          onChangeText={(text) =>
            input.onChange(parsePhoneNumber(asText(text), country, countryContent))
          }
          onSubmitEditing={() => onSubmitEditing?.(refName, referenceContainer)}
          placeholder={placeholder}
          showRightIcons={showRightIcons}
          touched={showsError}
          value={phoneNumber}
        />
      </View>
    </View>
  );
};

export const FormUIInputPhone = memo(FormUIInputPhoneView);
