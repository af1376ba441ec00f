import { useState } from 'react';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTranslations } from '#/components/text';

interface ErrorMessage {
  title: string;
  text: string;
}

interface Props {
  /** What is told; nothing closes the overlay. */
  failure?: ErrorMessage;
  onClose: () => void;
}

/** Tells what went wrong and leads back to the form, where everything typed still stands. */
export const TryAgainOverlay = ({ failure, onClose }: Props) => {
  const t = useTranslations();
  // The words stay while the overlay fades out.
  const [told, setTold] = useState(failure);
  if (failure && (failure.title !== told?.title || failure.text !== told.text)) setTold(failure);

  return (
    <OverlayWarning
      visible={failure !== undefined}
      title={told?.title}
      description={told?.text}
      buttonRed={t('NATIVE_LOGIN_TRY_AGAIN')}
      actionRedButton={onClose}
      onPress={onClose}
    />
  );
};
