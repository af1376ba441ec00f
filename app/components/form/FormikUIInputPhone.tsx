import { useMemo } from 'react';
import { View } from 'react-native';
import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { findShownCountry, openDialCodePicker, withoutDialCode } from './dialCode';
import { styles } from './phone.styles';
import { FormikUIInputText, type FormikUIInputTextProps } from './text/FormikUIInputText';
import { useStableCallback } from './useStableCallback';
import { asText } from './validation/fieldValidator';

interface Props {
  /** The two sets of `getInputPhoneProps`. */
  isoCode: FormikUIInputTextProps;
  phoneNumber: FormikUIInputTextProps;
  countryContent: readonly CountryInfo[];
  storefront: string;
  originPageName: string;
  onSubmitEditing?: () => void;
  /** Shows no country until the form holds one or the person picks one. */
  countryInputInitiallyEmpty?: boolean;
}

/** A phone of a schema form: its country's dial code beside the number. */
export const FormikUIInputPhone = ({
  isoCode,
  phoneNumber,
  countryContent,
  storefront,
  originPageName,
  onSubmitEditing,
  countryInputInitiallyEmpty = true,
}: Props) => {
  const stored = asText(isoCode.input?.value);
  const country = findShownCountry({
    isoCode: stored,
    storefront,
    startsEmpty: countryInputInitiallyEmpty,
    countryContent,
  });
  const dialCode = getDialCodeText(country, countryContent);
  const normalizeText = useMemo(() => withoutDialCode(dialCode), [dialCode]);

  const open = useStableCallback(() => {
    if (isoCode.enabledOnPress) {
      openDialCodePicker(countryContent, country, originPageName, (picked) =>
        isoCode.input?.onChange?.(picked),
      );
    }
  });
  const storeNumber = useStableCallback((number: unknown, validate?: boolean) => {
    // A country that only shows would leave the number without one.
    if (!stored && country) {
      isoCode.input?.onChange?.(country, false);
    }
    phoneNumber.input?.onChange?.(number, validate);
  });

  return (
    <View style={styles.row}>
      <View style={styles.country}>
        <FormikUIInputText
          {...isoCode}
          clearButton={false}
          editable={false}
          icon="ARROW_DOWN"
          input={{ ...isoCode.input, value: dialCode }}
          onPress={open}
          showValidationIcon={false}
        />
      </View>
      <View style={styles.number}>
        <FormikUIInputText
          {...phoneNumber}
          input={{ ...phoneNumber.input, onChange: storeNumber }}
          keyboardType="phone-pad"
          normalizeText={normalizeText}
          onSubmitEditing={onSubmitEditing}
        />
      </View>
    </View>
  );
};
