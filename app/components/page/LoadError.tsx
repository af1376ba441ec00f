import type { ReactNode } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import { useReconnect } from '#/platform/network/useReconnect';

import { PageMessage } from './PageMessage';

interface LoadErrorProps {
  /** What happened, what is safe and what to do, where the page knows more than that. */
  title?: string;
  text?: string;
  onRetry: () => unknown;
  /** A way on without it. */
  children?: ReactNode;
}

/** Stands in place of what could not be loaded, and offers another try. A new connection is one by itself. */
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
