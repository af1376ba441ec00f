/*
 * Turns an error code into a text to show, asking the content service and falling back to a
 * default translation when the answer has no copy or the request fails. The hook asks again when
 * the code or the language changes.
 */
import { useEffect, useState } from 'react';

import TranslateManager from '#/config/TranslateManager';
import { retrieveErrorMessage } from '#/store/api/contentActions';

const getDefaultText = () =>
  TranslateManager.get('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER');

const loadText = async (code: string | number, language: string): Promise<string> => {
  const answer = await retrieveErrorMessage(code, language).getPromise();
  return answer?.errorMessages?.[0]?.errorMessage?.copy || getDefaultText();
};

/** The content service's words for an error code. Without a code nothing is asked. */
export const useErrorText = (code: string | number | undefined, language: string) => {
  const [text, setText] = useState<string>();
  useEffect(() => {
    if (code === undefined) return;
    // Cleanup clears this, so a late answer for an earlier code cannot replace the newer text.
    let isShown = true;
    const show = (next: string) => isShown && setText(next);
    loadText(code, language).then(show, () => show(getDefaultText()));
    return () => {
      isShown = false;
    };
  }, [code, language]);
  return { text, isLoading: code !== undefined && text === undefined };
};
