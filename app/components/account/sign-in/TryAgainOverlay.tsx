import { useState } from 'react';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTranslations } from '#/components/text';

interface ErrorMessage {
  title: string;
  text: string;
}

interface Props {
  failure?: ErrorMessage;
  onClose: () => void;
}

export const TryAgainOverlay = ({ failure, onClose }: Props) => {
  const t = useTranslations();
  // Keep the text while the overlay fades out.
  const [displayedError, setDisplayedError] = useState(failure);
  if (failure && (failure.title !== displayedError?.title || failure.text !== displayedError.text))
    setDisplayedError(failure);

  return (
    <OverlayWarning
      visible={failure !== undefined}
      title={displayedError?.title}
      description={displayedError?.text}
      buttonRed={t('NATIVE_LOGIN_TRY_AGAIN')}
      actionRedButton={onClose}
      onPress={onClose}
    />
  );
};
