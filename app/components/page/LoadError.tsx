import type { ReactNode } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import { useReconnect } from '#/platform/network/useReconnect';

import { PageMessage } from './PageMessage';

interface LoadErrorProps {
  /** Replaces the general error message. Says what happened, what is safe and what to do. */
  title?: string;
  text?: string;
  onRetry: () => unknown;
  children?: ReactNode;
}

/**
 * Shown instead of content that could not be loaded. Also retries when the device is online again.
 */
export const LoadError = ({ title, text, onRetry, children }: LoadErrorProps) => {
  const t = useTranslations();
  useReconnect(onRetry);
  return (
    <PageMessage
      icon="WARNING"
      title={title ?? t('NATIVE_SCREEN_FAILURE_TITLE')}
      text={text ?? t('NATIVE_SCREEN_FAILURE_TEXT')}
    >
      <ButtonGeneral size="big" requireInternet onPress={onRetry}>
        {t('NATIVE_SCREEN_FAILURE_RETRY')}
      </ButtonGeneral>
      {children}
    </PageMessage>
  );
};
