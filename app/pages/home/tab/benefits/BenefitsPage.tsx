import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import type { BackdropProps } from '#/components/layout/Backdrop';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { showBookingTab } from '#/config/showBookingTab';
import type { BankCard } from '#/models/profile/cobrandCards';
import { openUrl } from '#/platform/open-url';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { Slide, SlideTitle, useSlideTextAreas } from '../promotions/Slide';
import { slideStyles } from '../promotions/slideStyles';
import { SlideShow } from '../SlideShow';
import { type Benefit, getCardBenefits } from './benefits';
import { getHomeScreenName } from './getHomeScreenName';

const SLIDE_INTERVAL_MS = 6000;
interface Props {
  card: BankCard;
  homeCard?: BankCard;
  isCurrent: boolean;
  onBackdropChange: (pageKey: string, scene: BackdropProps) => void;
}

export const BenefitsPage = ({ card, homeCard, isCurrent, onBackdropChange }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [index, setIndex] = useState(0);
  const { title, benefits } = getCardBenefits(card);
  const image = benefits[index]?.image ?? 'BENEFIT_POINTS';
  const nextImage = benefits[(index + 1) % benefits.length]?.image ?? image;
  const { textAreas, measureAt } = useSlideTextAreas();
  const textArea = textAreas[index];
  useEffect(
    () =>
      onBackdropChange(card.code, {
        source: { image },
        textArea,
        next: [{ source: { image: nextImage } }],
      }),
    [card.code, image, nextImage, textArea, onBackdropChange],
  );

  const open = (benefit: Benefit) => {
    dispatch(
      TrackingActions.trackEventHomeVisa({
        cardName: t(title),
        beneficio: removeBoldMarkup(t(benefit.title)),
        clickBeneficio: t(benefit.button),
        screenName: getHomeScreenName(homeCard),
      }),
    );
    return benefit.link ? openUrl(t(benefit.link)) : showBookingTab();
  };

  return (
    <SlideShow
      index={index}
      intervalMs={SLIDE_INTERVAL_MS}
      isEndless
      isCurrent={isCurrent}
      onSlideChange={setIndex}
    >
      {benefits.map((benefit, benefitIndex) => (
        <Slide key={benefit.code} onMeasure={measureAt(benefitIndex)}>
          <SlideTitle size={32}>{removeBoldMarkup(t(benefit.title))}</SlideTitle>
          <Text tone="inverse" style={slideStyles.intro}>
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
