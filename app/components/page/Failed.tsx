import type { ReactNode } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useTexts } from '#/components/text';

import { PageMessage } from './PageMessage';

interface FailedProps {
  /** What happened, what is safe and what to do, where the page knows more than that. */
  title?: string;
  text?: string;
  onRetry: () => unknown;
  /** A way on without it. */
  children?: ReactNode;
}

/** Stands in place of what could not be loaded, and offers another try. */
export const Failed = ({ title, text, onRetry, children }: FailedProps) => {
  const t = useTexts();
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
