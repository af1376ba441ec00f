import { useState } from 'react';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTranslations } from '#/components/text';

export interface ErrorMessage {
  title: string;
  text: string;
  /** The email address belongs to a member, who can sign in. */
  isAlreadyMember?: boolean;
}

interface Props {
  failure?: ErrorMessage;
  onClose: () => void;
  onSignIn?: () => unknown;
}

export const TryAgainOverlay = ({ failure, onClose, onSignIn }: Props) => {
  const t = useTranslations();
  // Keep the text while the overlay fades out.
  const [displayedError, setDisplayedError] = useState(failure);
  if (failure && (failure.title !== displayedError?.title || failure.text !== displayedError.text))
    setDisplayedError(failure);
  const tryAgain = { buttonRed: t('NATIVE_LOGIN_TRY_AGAIN'), actionRedButton: onClose };
  const signInOrTryAgain = {
    buttonRed: t('NATIVE_WELCOMELOGIN_LOGIN'),
    actionRedButton: onSignIn,
    buttonWhite: t('NATIVE_LOGIN_TRY_AGAIN'),
    actionWhiteButton: onClose,
  };

  return (
    <OverlayWarning
      visible={failure !== undefined}
      title={displayedError?.title}
      description={displayedError?.text}
      {...(displayedError?.isAlreadyMember ? signInOrTryAgain : tryAgain)}
      onPress={onClose}
    />
  );
};
