import { useEffect, useEffectEvent, useState } from 'react';

import { CmsService } from '#/services/CmsService';

export interface Question {
  title: string;
  /** The answer, in Markdown. */
  text: string;
}

const load = async (language: string): Promise<readonly Question[] | 'failed'> => {
  try {
    const { components } = await CmsService.getFaq(language);
    return components?.map(({ title = '', text = '' }) => ({ title, text })) ?? 'failed';
  } catch {
    return 'failed';
  }
};

/** The questions that travellers ask most. They are loaded anew for each visit. */
export const useQuestions = (language: string) => {
  const [questions, setQuestions] = useState<readonly Question[] | 'failed'>();
  const loadFirst = useEffectEvent(() => load(language));
  useEffect(() => void loadFirst().then(setQuestions), []);
  return {
    questions,
    retry: () => {
      setQuestions(undefined);
      void load(language).then(setQuestions);
    },
  };
};
