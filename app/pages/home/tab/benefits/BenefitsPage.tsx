import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Text, useTexts } from '#/components/text';
import { showBookingTab } from '#/config/showBookingTab';
import type { ImageKey } from '#/config/theme/images';
import type { BankCard } from '#/models/profile/cobrandCards';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { Slide } from '../promotions/Slide';
import { slideStyles } from '../promotions/slideStyles';
import { SlideShow } from '../SlideShow';
import { type Benefit, cobrandCardsBenefitsHome } from './benefits';
import { nameHome } from './nameHome';

const SLIDE_TIME = 6000;
interface Props {
  card: BankCard;
  isCurrent: boolean;
  /** Gets the picture of the benefit in view. */
  onPicture: (key: ImageKey) => void;
}

/** What a card of the airline and a bank is good for. */
export const BenefitsPage = ({ card, isCurrent, onPicture }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const [index, setIndex] = useState(0);
  const benefits = cobrandCardsBenefitsHome[card.code] ?? [];
  const image = benefits[index]?.image ?? 'BOOKING_BG';
  useEffect(() => {
    if (isCurrent) onPicture(image);
  }, [isCurrent, image, onPicture]);

  const search = (benefit: Benefit) => {
    dispatch(
      TrackingActions.trackEventHomeVisa({
        cardName: card.trackingName,
        beneficio: t(benefit.title),
        clickBeneficio: t('NATIVE_CTA_FL_BOOKING_BA'),
        screenName: nameHome(card),
      }),
    );
    showBookingTab();
  };

  return (
    <SlideShow index={index} interval={SLIDE_TIME} isCurrent={isCurrent} onSlide={setIndex}>
      {benefits.map((benefit) => (
        <Slide key={benefit.code}>
          <Text tone="light">{card.trackingName}</Text>
          <Text variant="display" tone="light" level={2}>
            {t(benefit.title)}
          </Text>
          <Text tone="light">{t(benefit.text)}</Text>
          <View style={slideStyles.actions}>
            <ButtonGeneral
              onPress={() => search(benefit)}
              size="big"
              styleButton={slideStyles.button}
            >
              {t('NATIVE_CTA_FL_BOOKING_BA')}
            </ButtonGeneral>
          </View>
        </Slide>
      ))}
    </SlideShow>
  );
};
