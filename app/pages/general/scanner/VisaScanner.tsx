import { useRef, useState } from 'react';

import type { VisaScan } from '#/components/form/camera/openDocumentScanner';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { images } from '#/config/theme/images';
import { readVisa, type VisaError } from '#/models/documents/visaReader';
import type { RecognizedText } from '#/platform/text-recognition';

import { Scanner } from './Scanner';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    VISA_SCANNER: VisaScan;
  }
}

/** After this many images with text but without a visa, typing is faster. */
const MAX_IMAGES = 50;
const SUCCESS_VISIBLE_MS = 4000;

const hints = {
  TEXT_TOO_SHORT: undefined,
  IS_FRONT_SIDE: 'NATIVE_CKN_APP_SCAN_VISA_FLIP_VISA',
  FOCUS: 'NATIVE_CKN_APP_SCAN_VISA_SCAN',
} as const satisfies Record<VisaError, string | undefined>;

const VisaScanner = (props: PropsOf<'VISA_SCANNER'>) => {
  const { componentId, onVisaScanSuccess, onVisaScanFailure, pageType } = props;
  const t = useTranslations();
  const [isDone, setIsDone] = useState(false);
  const [error, setError] = useState<VisaError>('TEXT_TOO_SHORT');
  const hasEnded = useRef(false);
  const failures = useRef(0);
  const close = () => NavigationService.dismissModal(componentId);

  const onTexts = (texts: RecognizedText[], image: { width: number }) => {
    if (hasEnded.current) return;
    const reading = texts.length > 0 ? readVisa(texts, image) : undefined;
    if (reading?.visa) {
      hasEnded.current = true;
      onVisaScanSuccess(reading.visa);
      setIsDone(true);
      setTimeout(close, SUCCESS_VISIBLE_MS);
      return;
    }
    if (failures.current < MAX_IMAGES) {
      if (!reading) return;
      setError(reading.error);
      failures.current += 1;
      return;
    }
    hasEnded.current = true;
    onVisaScanFailure?.();
    void close();
  };

  const hint = hints[error];
  return (
    <Scanner
      zoneHeightRatio={1 / 3}
      isDone={isDone}
      onTexts={onTexts}
      icon={isDone ? images.VISA_SCANNER_ICON_SUCCESS : images.VISA_SCANNER_ICON_FRONT_ANIMATION}
      title={t('NATIVE_CKN_APP_SCAN_VISA_TITLE_CTA_SCAN')}
      text={t(
        pageType === 'profile'
          ? 'NATIVE_PRO_APP_SCAN_VISA_HOWTO_FRONTSCAN'
          : 'NATIVE_CKN_APP_SCAN_VISA_HOWTO_FRONTSCAN',
      )}
      hint={hint && t(hint)}
      onManualEntry={close}
    />
  );
};

export default VisaScanner;
