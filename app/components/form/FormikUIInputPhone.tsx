import { useState } from 'react';
import { View } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { findShownCountry, openDialCodePicker, parsePhoneNumber } from './dialCode';
import { styles } from './phone.styles';
import { FormikUIInputText, type FormikUIInputTextProps } from './text/FormikUIInputText';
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
  const [former, setFormer] = useState<string | null>(null);
  const country = findShownCountry({
    isoCode: stored || former,
    storefront,
    startsEmpty: countryInputInitiallyEmpty,
    countryContent,
  });
  const dialCode = getDialCodeText(country, countryContent);

  const open = useStableCallback(() => {
    openDialCodePicker(countryContent, country, originPageName, (picked) => {
      // A country alone is no phone: it waits for its number.
      setFormer(picked);
      isoCode.input?.onChange?.(phoneNumber.input?.value ? picked : '');
    });
  });
  const storeNumber = useStableCallback((text: unknown, validate?: boolean) => {
    const read = parsePhoneNumber(asText(text), country, countryContent);
    // A number that is taken back leaves no country without one; it still shows, for the next number.
    const next = read.phoneNumber && read.isoCode ? read.isoCode : '';
    setFormer(read.isoCode);
    if (next !== stored) {
      isoCode.input?.onChange?.(next, false);
    }
    phoneNumber.input?.onChange?.(read.phoneNumber, validate);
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
          onPress={isoCode.enabledOnPress ? open : undefined}
          showValidationIcon={false}
        />
      </View>
      <View style={styles.number}>
        <FormikUIInputText
          {...phoneNumber}
          input={{ ...phoneNumber.input, onChange: storeNumber }}
          keyboardType="phone-pad"
          onSubmitEditing={onSubmitEditing}
        />
      </View>
    </View>
  );
};
