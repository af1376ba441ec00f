import { useEffect, useState } from 'react';

import { useTranslations } from '#/components/text';
import { withTimeout } from '#/platform/withTimeout';
import { retrieveErrorMessage } from '#/store/api/contentActions';

import { paymentErrors } from './paymentErrors';

const ERROR_TEXT_TIMEOUT_MS = 3000;

export const useErrorText = (
  code: string | number | undefined,
  language: string,
  fallback: string,
): string | undefined => {
  const t = useTranslations();
  const [message, setMessage] = useState<{ code: string | number; text?: string }>();
  useEffect(() => {
    if (code === undefined) return;
    let isCurrent = true;
    const showMessage = (text?: string) => isCurrent && setMessage({ code, text });
    withTimeout(retrieveErrorMessage(code, language).getPromise(), ERROR_TEXT_TIMEOUT_MS).then(
      ({ errorMessages }) => showMessage(errorMessages?.[0]?.errorMessage?.copy),
      () => showMessage(),
    );
    return () => {
      isCurrent = false;
    };
  }, [code, language]);
  if (!message || message.code !== code) return undefined;
  const bundledKey = paymentErrors[code];
  return message.text || (bundledKey && t(bundledKey)) || fallback;
};
