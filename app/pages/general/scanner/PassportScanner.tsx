import { useRef, useState } from 'react';

import type { PassportScan } from '#/components/form/camera/openDocumentScanner';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { images } from '#/config/theme/images';
import { getPassportInfoFromRecognizedTextOCR } from '#/models/documents/passportReader';
import type { RecognizedText } from '#/platform/text-recognition';

import { Scanner } from './Scanner';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PASSPORT_SCANNER: PassportScan;
  }
}

/** After this many images without a passport, typing is faster. */
const MAX_IMAGES = 100;
const SUCCESS_VISIBLE_MS = 2000;

const PassportScanner = (props: PropsOf<'PASSPORT_SCANNER'>) => {
  const { componentId, onPassportScanSuccess, onPassportScanFailure } = props;
  const t = useTranslations();
  const [isDone, setIsDone] = useState(false);
  const hasEnded = useRef(false);
  const imageCount = useRef(0);
  const close = () => NavigationService.dismissModal(componentId);

  const onTexts = (texts: RecognizedText[]) => {
    if (hasEnded.current) return;
    const passport = getPassportInfoFromRecognizedTextOCR(texts);
    imageCount.current += 1;
    if (!passport && imageCount.current <= MAX_IMAGES) return;
    hasEnded.current = true;
    if (passport) {
      onPassportScanSuccess(passport);
      setIsDone(true);
      setTimeout(close, SUCCESS_VISIBLE_MS);
    } else {
      onPassportScanFailure?.();
      void close();
    }
  };

  return (
    <Scanner
      zoneHeightRatio={1 / 4}
      isDone={isDone}
      onTexts={onTexts}
      icon={images.PASSPORT_SCANNER_ICON}
      title={t('NATIVE_PASSPORT_SCANNER_TITLE')}
      text={t('NATIVE_PASSPORT_SCANNER_SUBTITLE')}
      onManualEntry={() => {
        props.onFillOutFormManuallyPress?.();
        return close();
      }}
    />
  );
};

export default PassportScanner;
