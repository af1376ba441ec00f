import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown';
import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { AmountRow } from '#/components/layout/AmountRow';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { formatDateXLarge, transformToHour } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { PaidBooking } from '#/models/booking/paidBooking';
import { sharePage } from '#/platform/printing';
import { getLanguage } from '#/store/sessionSelectors';

import { drawReferences } from './drawReferences';
import { Section } from './Section';

/** Where to pay in cash, until when, and with which number. */
export const CashReferences = ({ booking }: { booking: PaidBooking }) => {
  const t = useTexts();
  const language = useSelector(getLanguage);
  const { pnrCode, payUntil, payment } = booking;
  const references = (payment?.referenceNumbers ?? []).map(
    ({ establishments, referenceNumber }) => ({
      shops: establishments,
      number: referenceNumber.trim(),
    }),
  );
  const { total, currencyCode } = payment?.paymentAmount ?? {};
  const amount = MessageFormat.formatPrice(total, currencyCode, true);
  const limitTime = transformToHour(payUntil);
  const limitDate = formatDateXLarge(payUntil, language);
  const deadline = t('NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_HEADER_COPY', {
    limitTime,
    limitDate,
  });
  const [hasFailed, setFailed] = useState(false);
  const [isSaving, save] = useWork(async () => {
    setFailed(false);
    const isSaved = await sharePage(
      `norvane-${pnrCode}`,
      drawReferences({
        title: `${t('NATIVE_BOOKING_CONFIRMATION_NUMBER')}${pnrCode}`,
        lines: [amount, deadline],
        heads: [
          t('NATIVE_BOOKING_CONFIRMATION_CASH_SHOP'),
          t('NATIVE_BOOKING_CONFIRMATION_CASH_REFERENCE'),
        ],
        references,
      }),
    );
    setFailed(!isSaved);
  });
  return (
    <Section title={t('NATIVE_BOOKING_CONFIRMATION_CASH_TITLE', { amount })}>
      <Markdown>{t('NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_INSTRUCTIONS_REFERENCES')}</Markdown>
      <View>
        {references.map(({ shops, number }) => (
          <AmountRow
            key={number}
            name={<Text>{shops}</Text>}
            amount={
              <Text variant="figure" selectable>
                {number}
              </Text>
            }
            style={styles.row}
          />
        ))}
      </View>
      <Text tone="late">{deadline}</Text>
      {hasFailed && <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_CASH_FAILED')}</Notice>}
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" isLoading={isSaving} onPress={save}>
        {t('NATIVE_BOOKING_CONFIRMATION_CASH_SAVE')}
      </ButtonGeneral>
    </Section>
  );
};

const styles = StyleSheet.create({ row: { paddingVertical: 6 } });
