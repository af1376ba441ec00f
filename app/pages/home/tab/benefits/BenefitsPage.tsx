import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import type { BackdropProps } from '#/components/layout/Backdrop';
import { ButtonGeneral } from '#/components/controls/button-general';
import { Text, useTexts } from '#/components/text';
import { showBookingTab } from '#/config/showBookingTab';
import type { BankCard } from '#/models/profile/cobrandCards';
import { openAddress } from '#/platform/open-address';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { Slide, SlideTitle, useWords } from '../promotions/Slide';
import { slideStyles } from '../promotions/slideStyles';
import { SlideShow } from '../SlideShow';
import { type Benefit, getCardBenefits } from './benefits';
import { nameHome } from './nameHome';

const SLIDE_TIME = 6000;
interface Props {
  card: BankCard;
  /** After which Home is named. */
  homeCard?: BankCard;
  isCurrent: boolean;
  /** Gets what lies behind the benefit in view. */
  onScene: (pageKey: string, scene: BackdropProps) => void;
}

/** What a card of the airline and a bank is good for. */
export const BenefitsPage = ({ card, homeCard, isCurrent, onScene }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const [index, setIndex] = useState(0);
  const { title, benefits } = getCardBenefits(card);
  const image = benefits[index]?.image ?? 'BENEFIT_POINTS';
  const following = benefits[(index + 1) % benefits.length]?.image ?? image;
  const { words: allWords, measureAt } = useWords();
  const words = allWords[index];
  useEffect(
    () =>
      onScene(card.code, {
        picture: { image },
        words,
        next: [{ picture: { image: following } }],
      }),
    [card.code, image, following, words, onScene],
  );

  const open = (benefit: Benefit) => {
    dispatch(
      TrackingActions.trackEventHomeVisa({
        cardName: t(title),
        beneficio: t(benefit.title),
        clickBeneficio: t(benefit.button),
        screenName: nameHome(homeCard),
      }),
    );
    return benefit.link ? openAddress(t(benefit.link)) : showBookingTab();
  };

  return (
    <SlideShow
      index={index}
      interval={SLIDE_TIME}
      isEndless
      isCurrent={isCurrent}
      onSlide={setIndex}
    >
      {benefits.map((benefit, place) => (
        <Slide key={benefit.code} onMeasure={measureAt(place)}>
          <SlideTitle size={32}>{t(benefit.title)}</SlideTitle>
          <Text tone="light" style={slideStyles.intro}>
            {t(benefit.text)}
          </Text>
          <View style={slideStyles.actions}>
            <ButtonGeneral
              onPress={() => open(benefit)}
              size="big"
              styleButton={slideStyles.button}
            >
              {t(benefit.button)}
            </ButtonGeneral>
          </View>
        </Slide>
      ))}
    </SlideShow>
  );
};
