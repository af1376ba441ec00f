import { useRef, useState } from 'react';

import type { CardScan } from '#/components/form/camera/openCardScanner';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { images } from '#/config/theme/images';
import { createCardReader } from '#/models/documents/cardReader';
import type { RecognizedText } from '#/platform/text-recognition';

import { Scanner } from './Scanner';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    CARD_SCANNER: CardScan;
  }
}

/** The card data goes to the form, and nowhere else. */
const CardScanner = ({ componentId, onCardScanSuccess }: PropsOf<'CARD_SCANNER'>) => {
  const t = useTranslations();
  const [readCard] = useState(createCardReader);
  const hasEnded = useRef(false);
  const close = () => NavigationService.dismissModal(componentId);

  const onTexts = (texts: RecognizedText[]) => {
    const card = hasEnded.current ? null : readCard(texts.map(({ text }) => text));
    if (!card) return;
    hasEnded.current = true;
    onCardScanSuccess(card);
    void close();
  };

  return (
    <Scanner
      onTexts={onTexts}
      icon={images.PAYMENT_CARD_CREDIT_CARD}
      title={t('NATIVE_CARD_SCANNER_TITLE')}
      text={t('NATIVE_CARD_SCANNER_SUBTITLE')}
      onManualEntry={close}
    />
  );
};

export default CardScanner;
