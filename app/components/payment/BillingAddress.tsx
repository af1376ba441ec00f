import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import type { AddressUIModel } from '#/models/cart/AddressUIModel';
import { StatesByCountry } from '#/models/forms/states';
import type { RootState } from '#/store/asyncActions';

export const BillingAddress = ({ address }: { address: AddressUIModel }) => {
  const t = useTranslations();
  const country = useSelector(
    ({ country: { countryContent } }: RootState) =>
      countryContent.find(({ value }) => value === address.country)?.name ?? address.country,
  );
  const state = StatesByCountry[address.country ?? '']?.find(
    ({ value }) => value === address.state,
  );
  const lines = [
    [address.addressOne, address.addressTwo],
    [address.city, state?.name ?? address.state],
    [address.zipCode, country],
  ].map((parts) => [...new Set(parts.filter(Boolean))].join(', '));
  if (!address.addressOne) return null;
  return (
    <View style={styles.address}>
      <Text variant="title" level={2}>
        {t('NATIVE_PAYMENT_DETAILS_BILLING_ADDRESS')}
      </Text>
      {lines.filter(Boolean).map((line) => (
        <Text key={line} tone="secondary">
          {line}
        </Text>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ address: { gap: 4 } });
