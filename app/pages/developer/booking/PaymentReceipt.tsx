/*
 * Draws a payment receipt from sample values, so that the layout can be seen without a payment.
 * Amounts and names are fixed, while the card number, date and address pass through the formatters
 * of receiptTexts. Only the date isn't fixed: it is made when the page mounts.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { AmountRow } from '#/components/layout/AmountRow';
import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { toDate } from '#/config/dates';
import { createTopBar } from '#/config/createTopBar';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

import { formatBillingAddress, formatCard, formatDate } from './receiptTexts';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PAYMENT_RECEIPT: NoProps;
  }
}

/**
 * cost is a bare number and shows as $10000, while totalAmount is text that already carries its
 * separators and shows as $10,000.00. The passenger names serve as list keys, so they must differ.
 */
const sample = {
  cost: 10000,
  passengers: ['Ana Rivera', 'Luis Rivera', 'Sofía Luna'],
  cardNumber: '4111111111111111',
  billingAddress: { street: 'Av. Reforma 100', city: 'Ciudad de México', state: 'CDMX' },
  totalAmount: '10,000.00',
};

const FILLER = 'Lorem ipsum dolor sit amet, consectetur adipiscing elit.';

/**
 * Title and price of each extra. With as const the pairs are tuples, so taking one apart gives
 * exactly two strings; the title is also the key and must be unique.
 */
const extras = [
  ['Equipaje extra', '$500.00'],
  ['Concierge', '$1500.00'],
  ['Seguro de viaje', '$10.00'],
] as const;

const PaymentReceipt = () => {
  const t = useTranslations();
  // Kept in state, so toDate runs once for the page and a new render can't change the date shown.
  const [paymentDate] = useState(() => toDate());
  // Put behind both the cost on top and the total below, so the two show the same currency.
  const currency = t('NATIVE_PAYMENT_RECEIPT_CURRENCY');
  // The seats box leaves expanded to the default of ExpandableBox, while the extras below it pass
  // false.
  return (
    <Page
      background="white"
      header={
        <AmountRow
          amount={<Text tone="inverse">{`$${sample.cost} ${currency}`}</Text>}
          name={<Text tone="inverse">{t('NATIVE_PAYMENT_RECEIPT_COST')}</Text>}
          style={styles.cost}
        />
      }
    >
      <ExpandableBox price="$8,150.00" title={t('NATIVE_PAYMENT_RECEIPT_SEATS')}>
        <Text>MEX - GDL</Text>
        <AmountRow amount={<Text>$8,150.00</Text>} name={<Text>3 Asientos QV Plus</Text>} />
        {sample.passengers.map((name) => (
          <Text key={name} style={styles.detail} tone="secondary">
            {name}
          </Text>
        ))}
      </ExpandableBox>
      {extras.map(([title, price]) => (
        <ExpandableBox key={title} expanded={false} price={price} title={title}>
          <Text>{FILLER}</Text>
        </ExpandableBox>
      ))}
      <View>
        <Text tone="secondary">{t('NATIVE_PAYMENT_RECEIPT_BILL_DATE')}</Text>
        <Text variant="heading">{formatDate(paymentDate)}</Text>
      </View>
      <View>
        <Text tone="secondary">{t('NATIVE_PAYMENT_RECEIPT_PAYMENT_METHOD')}</Text>
        <View style={styles.card}>
          <Image resizeMode="contain" source={images.PAYMENT_CARD_VISA} style={styles.logo} />
          <Text>{formatCard(sample.cardNumber)}</Text>
        </View>
      </View>
      <SectionSeparator />
      <View>
        <Text tone="secondary">{t('NATIVE_PAYMENT_RECEIPT_BILLING_ADDRESS')}</Text>
        <Text>{formatBillingAddress(sample.billingAddress)}</Text>
      </View>
      <SectionSeparator />
      <AmountRow
        amount={<Text variant="figure">{`$${sample.totalAmount} ${currency}`}</Text>}
        name={<Text>{t('NATIVE_PAYMENT_RECEIPT_COST')}</Text>}
      />
      <SectionSeparator />
      <View style={styles.taxes}>
        <Text>{t('NATIVE_PAYMENT_RECEIPT_TAXES_INCLUDED')}</Text>
        <Text>{`${t('NATIVE_VAT')} $${sample.totalAmount}`}</Text>
      </View>
      <ButtonGeneral color="QV_LIGHT_BLUE">{t('NATIVE_PAYMENT_RECEIPT_SEND_EMAIL')}</ButtonGeneral>
    </Page>
  );
};

PaymentReceipt.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_PAYMENT_RECEIPT_PAYMENT_RECEIPT',
});

export default PaymentReceipt;

/**
 * detail indents the passengers under the seat row they belong to. The box of the card logo is
 * wider than high, and contain fits the image into it without cropping.
 */
const styles = StyleSheet.create({
  cost: { minHeight: 60, padding: metrics.padding, backgroundColor: colors.QV_LIGHT_BLUE },
  detail: { paddingLeft: 32 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 48, height: 32 },
  taxes: { alignItems: 'flex-end', gap: 20 },
});
