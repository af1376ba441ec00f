import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { Notice } from '#/components/page/Notice';
import { useCashWords } from '#/components/payment/CashReferences';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import type { CashPayment } from '#/models/booking/paymentSummary';
import { savePhoto } from '#/platform/photos';
import { withTimeLimit } from '#/platform/time-limit';

import { ReferencesPicture } from './ReferencesPicture';
import { Section } from './Section';

/** How long drawing the picture may take, in milliseconds. */
const LONGEST_DRAWING = 5000;

interface Props {
  pnrCode: string;
  payment: CashPayment;
}

/** Where to pay in cash, until when, and with which number. */
export const CashInstructions = ({ pnrCode, payment }: Props) => {
  const t = useTexts();
  const { title, deadline } = useCashWords(payment);
  const heads = [
    t('NATIVE_BOOKING_CONFIRMATION_CASH_SHOP'),
    t('NATIVE_BOOKING_CONFIRMATION_CASH_REFERENCE'),
  ] as const;
  const rows = payment.references.map(({ shops, number }) => ({
    shops: shops.split(', '),
    number: number.trim(),
  }));
  const takePicture = useRef<(base64: string) => void>(undefined);
  const [isKept, setKept] = useState<boolean>();
  const [isSaving, save] = useWork(async () => {
    setKept(undefined);
    const drawing = new Promise<string>((resolve) => (takePicture.current = resolve));
    const base64 = await withTimeLimit(drawing, LONGEST_DRAWING).catch(() => '');
    const photo = { name: `norvane-${pnrCode}.png`, mimeType: 'image/png', base64 };
    setKept(base64 ? await savePhoto(photo) : false);
  });
  return (
    <Section title={title}>
      <Markdown>{t('NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_INSTRUCTIONS_REFERENCES')}</Markdown>
      <View>
        <View style={styles.row}>
          {heads.map((head) => (
            <Text key={head} variant="caption" tone="quiet" style={styles.column}>
              {head}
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
      <Text tone="late">{deadline}</Text>
      {isKept !== undefined && (
        <Notice kind={isKept ? 'good' : 'warning'}>
          {t(
            isKept
              ? 'NATIVE_BOOKING_CONFIRMATION_CASH_SAVED'
              : 'NATIVE_BOOKING_CONFIRMATION_CASH_FAILED',
          )}
        </Notice>
      )}
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" isLoading={isSaving} onPress={save}>
        {t('NATIVE_BOOKING_CONFIRMATION_CASH_SAVE')}
      </ButtonGeneral>
      {isSaving && (
        <ReferencesPicture
          onDrawn={(base64) => takePicture.current?.(base64)}
          title={`${t('NATIVE_BOOKING_CONFIRMATION_NUMBER')} ${pnrCode}`}
          lines={[title, deadline]}
          {...{ heads, rows }}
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
