import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import Pager from '#/components/layout/pager';
import { ScrollViewIndicator } from '#/components/layout/ScrollViewIndicator';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { createTopBar } from '#/config/createTopBar';
import { colors, scaleWithFont, metrics } from '#/config/theme';
import { preloadImage } from '#/platform/image';
import { getContentImageSource } from '#/services/content/imageUrls';
import { retrieveClosestAirport } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import {
  formatListPromotion,
  formatSliderPromotion,
  type ListPromotion,
  type SliderPromotion,
} from '#/components/content/formatPromotions';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { PromotionsPlaceholder } from '../shared/PromotionsPlaceholder';
import { openPromotion } from './openPromotion';
import { PromotionListItem } from './PromotionListItem';
import { PromotionSlide, VISIBLE_IMAGE_HEIGHT } from './PromotionSlide';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PROMOTIONS: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  language: string;
  storefront: string;
}

type DisplayedPromotion = SliderPromotion | ListPromotion;

const useTrackPromotionImpressions = (
  promotions: readonly DisplayedPromotion[],
  dispatch: AppDispatch,
) =>
  useEffect(() => {
    for (const { key, title, type } of promotions) {
      dispatch(TrackingActions.trackEventAddPromotionImpression({ key, title, type }));
    }
  }, [promotions, dispatch]);

/** Slides and rows that are not visible yet have their images once the user reaches them. */
const usePreloadImages = (slides: readonly SliderPromotion[], rows: readonly ListPromotion[]) =>
  useEffect(() => {
    const imageUrls = [
      ...slides.map(({ sliderImage }) => sliderImage),
      ...rows.map(({ avatarImage }) => avatarImage),
    ];
    for (const imageUrl of new Set(imageUrls))
      if (imageUrl) void preloadImage(getContentImageSource(imageUrl));
  }, [slides, rows]);

const DOUBLE_TAP_MS = 200;

const useOpenPromotion = (opener: Props) => {
  const isOpening = useRef(false);
  return ({ key, title, type, url, buttonText: clickAction }: DisplayedPromotion) => {
    if (isOpening.current) return undefined;
    isOpening.current = true;
    setTimeout(() => (isOpening.current = false), DOUBLE_TAP_MS);
    opener.dispatch(TrackingActions.trackEventViewPromotion({ key, title, type, clickAction }));
    return openPromotion(url, opener);
  };
};

const Promotions = (props: Props) => {
  const { dispatch, storefront } = props;
  const large = useSelector(({ promotions }: RootState) => promotions.sliderPromotions);
  const small = useSelector(({ promotions }: RootState) => promotions.listPromotions);
  const isLoading = useSelector(({ promotions }: RootState) => promotions.loading);
  const geoInfo = useSelector(({ user }: RootState) => user.geoInfo);
  const slides = useMemo(() => large.map(formatSliderPromotion), [large]);
  const rows = useMemo(() => small.map(formatListPromotion), [small]);
  const [currentIndex, setCurrentIndex] = useState(0);
  const open = useOpenPromotion(props);
  useTrackPromotionImpressions(slides, dispatch);
  useTrackPromotionImpressions(rows, dispatch);
  usePreloadImages(slides, rows);
  useTrackScreenView('promotions');

  const findAirport = useEffectEvent(() => {
    if (!geoInfo) return;
    const { country, state, city } = geoInfo;
    void dispatch(retrieveClosestAirport(storefront, country, state ?? '', city ?? ''));
  });
  useEffect(() => findAirport(), []);

  if (isLoading) return <LoadingIndicator />;
  if (slides.length + rows.length === 0) return <PromotionsPlaceholder />;
  return (
    <Page background="white" padded={false}>
      {slides.length > 0 && (
        <View style={styles.slider}>
          <Pager onPageChange={setCurrentIndex}>
            {slides.map((slide) => (
              <PromotionSlide key={slide.key} promotion={slide} onPress={() => open(slide)} />
            ))}
          </Pager>
          <ScrollViewIndicator
            numPages={slides.length}
            currentIndex={currentIndex}
            style={styles.dots}
          />
        </View>
      )}
      {rows.map((row) => (
        <PromotionListItem key={row.key} promotion={row} onPress={() => open(row)} />
      ))}
    </Page>
  );
};

Promotions.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_PROMOTIONS',
  showClose: true,
});

export default Promotions;

const SLIDE_HEIGHT = VISIBLE_IMAGE_HEIGHT + scaleWithFont(metrics.scale(210));

const styles = StyleSheet.create({
  slider: { height: SLIDE_HEIGHT, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  dots: { marginBottom: metrics.scale(25) },
});
