import { useEffect, useState } from 'react';
import { errorText } from '#/components/form/validation/signInErrorText';
import TranslateManager from '#/config/TranslateManager';
import { withTimeLimit } from '#/platform/time-limit';
import { retrieveErrorMessage } from '#/store/api/contentActions';

/** A failure is told soon, also where the content service is slow. */
const PATIENCE = 2000;

/**
 * The words for a failure: the content service's own for its code, else the app's. Nothing while there is no failure
 * or the service is still asked.
 */
export const useFailureText = (code: string | undefined, language: string): string | undefined => {
  const [answer, setAnswer] = useState<{ code: string; text: string }>();
  useEffect(() => {
    if (!code) {
      return undefined;
    }
    let isWanted = true;
    const show = (text?: string) => {
      if (isWanted) {
        setAnswer({ code, text: text || TranslateManager.get(errorText(code).message) });
      }
    };
    withTimeLimit(retrieveErrorMessage(code, language).getPromise(), PATIENCE).then(
      ({ errorMessages }) => show(errorMessages?.[0]?.errorMessage?.copy),
      () => show(),
    );
    return () => {
      isWanted = false;
    };
  }, [code, language]);
  return answer && answer.code === code ? answer.text : undefined;
};
