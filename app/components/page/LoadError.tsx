/*
 * Shows a failure message with a retry button, and also retries through `useReconnect` without a
 * press.
 */
import type { ReactNode } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import { useReconnect } from '#/platform/network/useReconnect';

import { PageMessage } from './PageMessage';

interface LoadErrorProps {
  title?: string;
  text?: string;
  /**
   * Runs on a press and on reconnection, so it must not assume that a person started it.
   */
  onRetry: () => unknown;
  children?: ReactNode;
}

export const LoadError = ({ title, text, onRetry, children }: LoadErrorProps) => {
  const t = useTranslations();
  // Active only while the error is mounted, so a page that shows its data does not reload through
  // it.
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
