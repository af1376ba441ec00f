import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ImageSourcePropType } from 'react-native';

export interface TutorialPage {
  key: string;
  title: TranslationKey;
  description: TranslationKey;
  src: ImageSourcePropType;
  bgColor: string;
}

const createPage = (
  number: 1 | 2 | 3 | 4 | 5,
  src: ImageSourcePropType,
  bgColor: string,
): TutorialPage => ({
  key: `video_NATIVE_ONBOARDING_SLIDE${number}_TITLE`,
  title: `NATIVE_ONBOARDING_SLIDE${number}_TITLE`,
  description: `NATIVE_ONBOARDING_SLIDE${number}_DESCRIPTION`,
  src,
  bgColor,
});

export const tutorialPages: readonly TutorialPage[] = [
  createPage(1, require('#/static/video/onboarding_1.gif'), '#007dc3'),
  createPage(2, require('#/static/video/onboarding_2.gif'), '#5f3fb1'),
  createPage(3, require('#/static/video/onboarding_3.gif'), '#e56c00'),
  createPage(4, require('#/static/video/onboarding_4.gif'), '#0b2343'),
  createPage(5, require('#/static/video/onboarding_5.gif'), '#48a83e'),
];
