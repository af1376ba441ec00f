import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { Notice } from '#/components/page/Notice';
import { useCashPaymentText } from '#/components/payment/CashReferences';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { CashPayment } from '#/models/booking/paymentSummary';
import { savePhoto } from '#/platform/photos';
import { withTimeout } from '#/platform/withTimeout';

import { CashReferencesImage } from './CashReferencesImage';
import { Section } from './Section';

const IMAGE_TIMEOUT_MS = 5000;

interface Props {
  pnrCode: string;
  payment: CashPayment;
}

export const CashInstructions = ({ pnrCode, payment }: Props) => {
  const t = useTranslations();
  const { title, deadline } = useCashPaymentText(payment);
  const headers = [
    t('NATIVE_BOOKING_CONFIRMATION_CASH_SHOP'),
    t('NATIVE_BOOKING_CONFIRMATION_CASH_REFERENCE'),
  ] as const;
  const rows = payment.references.map(({ shops, number }) => ({
    shops: shops.split(', '),
    number: number.trim(),
  }));
  const resolveImage = useRef<(base64: string) => void>(undefined);
  const [isSaved, setIsSaved] = useState<boolean>();
  const [isSaving, save] = useAsyncCallback(async () => {
    setIsSaved(undefined);
    const renderedImage = new Promise<string>((resolve) => (resolveImage.current = resolve));
    const base64 = await withTimeout(renderedImage, IMAGE_TIMEOUT_MS).catch(() => '');
    const photo = { name: `norvane-${pnrCode}.png`, mimeType: 'image/png', base64 };
    setIsSaved(base64 ? await savePhoto(photo) : false);
  });
  return (
    <Section title={title}>
      <Markdown>{t('NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_INSTRUCTIONS_REFERENCES')}</Markdown>
      <View>
        <View style={styles.row}>
          {headers.map((header) => (
            <Text key={header} variant="caption" tone="secondary" style={styles.column}>
              {header}
            </Text>
          ))}
        </View>
        {rows.map(({ shops, number }) => (
          <View key={number} style={styles.row}>
            <Text style={styles.column}>{shops.join('\n')}</Text>
            <Text variant="figure" selectable style={styles.column}>
              {number}
            </Text>
          </View>
        ))}
      </View>
      {isSaved !== undefined && (
        <Notice kind={isSaved ? 'success' : 'warning'}>
          {t(
            isSaved
              ? 'NATIVE_BOOKING_CONFIRMATION_CASH_SAVED'
              : 'NATIVE_BOOKING_CONFIRMATION_CASH_FAILED',
          )}
        </Notice>
      )}
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" isLoading={isSaving} onPress={save}>
        {t('NATIVE_BOOKING_CONFIRMATION_CASH_SAVE')}
      </ButtonGeneral>
      {isSaving && (
        <CashReferencesImage
          onRendered={(base64) => resolveImage.current?.(base64)}
          title={`${t('NATIVE_BOOKING_CONFIRMATION_NUMBER')} ${pnrCode}`}
          lines={[title, deadline]}
          {...{ headers, rows }}
        />
      )}
    </Section>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  column: { flex: 1 },
});
