import { type RefObject, useState } from 'react';
import type { LayoutRectangle, ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';

import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import type { AppDispatch } from '#/store/asyncActions';
import { setHasFinishedOnboarding } from '#/store/profile/profileActions';

import { getBubbleStyle, OnboardingBubblePrompt } from '../shared/OnboardingBubblePrompt';
import { ROW_HEIGHT } from './BenefitRow';

const STEPS = ['CARDS', 'POINTS', 'BENEFITS'] as const;
type Step = (typeof STEPS)[number];

const { getScaledRoundedValue: scaled } = metrics;

interface Props {
  scrollRef: RefObject<ScrollView | null>;
  /** Positions within the scrolling page. The points are right above the cards. */
  cards: LayoutRectangle;
  benefits: LayoutRectangle;
}

export const OnboardingBubblesContainer = ({ scrollRef, cards, benefits }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [index, setIndex] = useState(0);
  const tops: Record<Step, number> = {
    CARDS: cards.y + cards.height - scaled(35),
    POINTS: cards.y,
    BENEFITS: benefits.y + ROW_HEIGHT + scaled(20),
  };
  const showStep = (next: number) => {
    setIndex(next);
    const top = tops[STEPS[next]!];
    scrollRef.current?.scrollTo({ y: Math.max(top - 0.55 * metrics.height, 0), animated: true });
  };
  const finish = () => void dispatch(setHasFinishedOnboarding());
  const step = STEPS[index]!;
  return (
    <OnboardingBubblePrompt
      key={step}
      title={t(`NATIVE_MY_PROFILE_ONBOARDING_${step}_STEP_TITLE`)}
      content={t(`NATIVE_MY_PROFILE_ONBOARDING_${step}_STEP_CONTENT`)}
      totalSteps={STEPS.length}
      currentStep={index + 1}
      style={getBubbleStyle(tops[step])}
      onNextPress={() => showStep(index + 1)}
      onPreviousPress={() => showStep(index - 1)}
      onFinishPress={finish}
      onClosePress={finish}
    />
  );
};
