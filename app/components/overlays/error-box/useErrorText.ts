import { useEffect, useState } from 'react';

import { useTranslations } from '#/components/text';
import { withTimeout } from '#/platform/withTimeout';
import { retrieveErrorMessage } from '#/store/api/contentActions';

import { paymentErrors } from './paymentErrors';

/** Nobody waits longer to hear what went wrong: then the built-in words tell it. */
const ERROR_TEXT_TIMEOUT_MS = 3000;

/**
 * The content service's words for an error code; without them the app's own, or `fallback`. Nothing without a code,
 * and until the service has answered.
 */
export const useErrorText = (
  code: string | number | undefined,
  language: string,
  fallback: string,
): string | undefined => {
  const t = useTranslations();
  const [answer, setAnswer] = useState<{ code: string | number; text?: string }>();
  useEffect(() => {
    if (code === undefined) return;
    let isWanted = true;
    const show = (text?: string) => isWanted && setAnswer({ code, text });
    withTimeout(retrieveErrorMessage(code, language).getPromise(), ERROR_TEXT_TIMEOUT_MS).then(
      ({ errorMessages }) => show(errorMessages?.[0]?.errorMessage?.copy),
      () => show(),
    );
    return () => {
      isWanted = false;
    };
  }, [code, language]);
  if (!answer || answer.code !== code) return undefined;
  const own = paymentErrors[code];
  return answer.text || (own && t(own)) || fallback;
};
