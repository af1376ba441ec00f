import { CmsService } from '#/services/CmsService';

export interface Question {
  title: string;
  text: string;
}

export const fetchQuestions = async (language: string): Promise<readonly Question[]> => {
  const { components = [] } = await CmsService.getFaq(language);
  return components.map(({ title = '', text = '' }) => ({ title, text }));
};
