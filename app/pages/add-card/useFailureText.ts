import { useEffect, useState } from 'react';
import { errorText } from '#/components/form/validation/signInErrorText';
import TranslateManager from '#/config/TranslateManager';
import { retrieveErrorMessage } from '#/store/api/contentActions';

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
    retrieveErrorMessage(code, language)
      .getPromise()
      .then(
        ({ errorMessages }) => show(errorMessages?.[0]?.errorMessage?.copy),
        () => show(),
      );
    return () => {
      isWanted = false;
    };
  }, [code, language]);
  return answer && answer.code === code ? answer.text : undefined;
};
