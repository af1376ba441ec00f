import { useState } from 'react';

import { Markdown } from '#/components/content/markdown';
import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { Carousel } from '#/components/layout/pager';
import { Notice } from '#/components/page/Notice';
import { useCashWords } from '#/components/payment/CashReferences';
import { Text, useTexts } from '#/components/text';
import type { CashPayment } from '#/models/booking/paymentSummary';
import { sharePage } from '#/platform/printing';

import { drawReferences } from './drawReferences';
import { Section } from './Section';

interface Props {
  pnrCode: string;
  payment: CashPayment;
}

/** Where to pay in cash, until when, and with which number: a card for each chain of shops. */
export const CashInstructions = ({ pnrCode, payment }: Props) => {
  const t = useTexts();
  const { references } = payment;
  const { title, deadline } = useCashWords(payment);
  const [hasFailed, setFailed] = useState(false);
  const [isSaving, save] = useWork(async () => {
    setFailed(false);
    const isSaved = await sharePage(
      `norvane-${pnrCode}`,
      drawReferences({
        title: `${t('NATIVE_BOOKING_CONFIRMATION_NUMBER')}${pnrCode}`,
        lines: [title, deadline],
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
    <>
      <Text variant="title" level={2}>
        {title}
      </Text>
      <Carousel isWide name={title}>
        {references.map(({ shops, number }) => (
          <Section key={number} title={shops}>
            <Markdown>
              {t('NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_INSTRUCTIONS_REFERENCES')}
            </Markdown>
            <Text variant="time" selectable>
              {number}
            </Text>
            <Text tone="late">{deadline}</Text>
          </Section>
        ))}
      </Carousel>
      {hasFailed && <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_CASH_FAILED')}</Notice>}
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" isLoading={isSaving} onPress={save}>
        {t('NATIVE_BOOKING_CONFIRMATION_CASH_SAVE')}
      </ButtonGeneral>
    </>
  );
};
