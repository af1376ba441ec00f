import { useState } from 'react';
import { View } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { findShownCountry, openDialCodePicker, parsePhoneNumber } from './dialCode';
import { styles } from './phone.styles';
import { FormikUIInputText, type FormikUIInputTextProps } from './text/FormikUIInputText';
import { asText } from './validation/fieldValidator';

interface Props {
  isoCode: FormikUIInputTextProps;
  phoneNumber: FormikUIInputTextProps;
  countryContent: readonly CountryInfo[];
  storefront: string;
  originPageName: string;
  onSubmitEditing?: () => void;
  countryInputInitiallyEmpty?: boolean;
}

export const FormikUIInputPhone = ({
  isoCode,
  phoneNumber,
  countryContent,
  storefront,
  originPageName,
  onSubmitEditing,
  countryInputInitiallyEmpty = true,
}: Props) => {
  const isoCodeValue = asText(isoCode.input?.value);
  const [lastIsoCode, setLastIsoCode] = useState<string | null>(null);
  const country = findShownCountry({
    isoCode: isoCodeValue || lastIsoCode,
    storefront,
    startsEmpty: countryInputInitiallyEmpty,
    countryContent,
  });
  const dialCode = getDialCodeText(country, countryContent);

  const open = useStableCallback(() => {
    openDialCodePicker(countryContent, country, originPageName, (selected) => {
      // The form stores a country only together with a number.
      setLastIsoCode(selected);
      const nextIsoCode = phoneNumber.input?.value ? selected : '';
      if (nextIsoCode !== isoCodeValue) isoCode.input?.onChange?.(nextIsoCode);
    });
  });
  const storeNumber = useStableCallback((text: unknown, validate?: boolean) => {
    const parsed = parsePhoneNumber(asText(text), country, countryContent);
    // Clearing the number also clears the country in the form. The field still shows the country
    // for the next number.
    const nextIsoCode = parsed.phoneNumber && parsed.isoCode ? parsed.isoCode : '';
    setLastIsoCode(parsed.isoCode);
    if (nextIsoCode !== isoCodeValue) {
      isoCode.input?.onChange?.(nextIsoCode, false);
    }
    phoneNumber.input?.onChange?.(parsed.phoneNumber, validate);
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
