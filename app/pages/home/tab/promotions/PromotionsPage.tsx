import { memo, type ReactNode, startTransition, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import type { BackdropProps } from '#/components/layout/Backdrop';
import { hasNeverLoadedMemberTrips } from '#/components/trip/member-trips/useSyncMemberTrips';
import { useImpression } from '#/platform/navigation';
import { createGetUserNameSelector } from '#/store/appSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { MemberTripsLoadNotice } from '../notices/MemberTripsLoadNotice';
import { SlideShow } from '../SlideShow';
import { PersonalSlide } from './PersonalSlide';
import { trackPersonalImpression } from './personalPromotions';
import { HomePromotionSlide } from './HomePromotionSlide';
import { SearchBox } from './SearchBox';
import { useSlideTextAreas } from './Slide';
import { getSlideImageUrl, getHomeSlides } from './slides';

const SLIDE_INTERVAL_MS = 8000;
const getFirstName = createGetUserNameSelector();

interface Props {
  isOnlyPage: boolean;
  isCurrent: boolean;
  notice: ReactNode;
  onBackdropChange: (pageKey: string, scene: BackdropProps) => void;
}

export const PromotionsPage = memo(({ isOnlyPage, isCurrent, notice, onBackdropChange }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const firstName = useSelector(getFirstName);
  const hasNeverLoadedTrips = useSelector(hasNeverLoadedMemberTrips);
  const homePromotions = useSelector(({ promotions }: RootState) => promotions.homePromotions);
  const personalIndex = useSelector(
    ({ promotions }: RootState) => promotions.indexInteractStudioPromotions,
  );
  const personal = useSelector(
    ({ interactStudioPromotions }: RootState) => interactStudioPromotions.promotions,
  );
  const slides = useMemo(
    () =>
      getHomeSlides({
        promotions: homePromotions,
        personal,
        personalIndex,
      }),
    [homePromotions, personal, personalIndex],
  );
  const [shownIndex, setShownIndex] = useState(0);
  const [selectedPosition, setSelectedPosition] = useState(0);
  const index = Math.min(shownIndex, Math.max(slides.length - 1, 0));
  const position = selectedPosition < personal.length ? selectedPosition : 0;

  const areSlidesShown = !hasNeverLoadedTrips;
  const [previousUrl, currentUrl, nextUrl] = [index - 1, index, index + 1].map((slideIndex) =>
    areSlidesShown ? getSlideImageUrl(slides[slideIndex], position) : '',
  );
  const { textAreas, measureAt } = useSlideTextAreas();
  // A transition, so that the new backdrop does not delay the page.
  useEffect(
    () =>
      startTransition(() => {
        const getBackdrop = (uri = '', slideIndex: number) => ({
          source: { uri },
          textArea: textAreas[slideIndex],
        });
        const next = [getBackdrop(previousUrl, index - 1), getBackdrop(nextUrl, index + 1)];
        onBackdropChange('promotions', { ...getBackdrop(currentUrl, index), next });
      }),
    [onBackdropChange, previousUrl, currentUrl, nextUrl, index, textAreas],
  );
  const hasPersonal = areSlidesShown && slides.some((slide) => 'personal' in slide);
  useImpression(() => dispatch(trackPersonalImpression()), hasPersonal);

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <SearchBox />
        {hasNeverLoadedTrips && <MemberTripsLoadNotice />}
        {notice}
      </View>
      {areSlidesShown && (
        <SlideShow
          index={index}
          intervalMs={isOnlyPage ? SLIDE_INTERVAL_MS : undefined}
          isCurrent={isCurrent}
          onSlideChange={setShownIndex}
        >
          {slides.map((slide, slideIndex) =>
            'personal' in slide ? (
              <PersonalSlide
                key={slideIndex}
                firstName={firstName}
                onMeasure={measureAt(slideIndex)}
                onPositionChange={setSelectedPosition}
                position={position}
                promotions={slide.personal}
              />
            ) : (
              <HomePromotionSlide
                key={slideIndex}
                promotion={slide.promotion}
                onMeasure={measureAt(slideIndex)}
              />
            ),
          )}
        </SlideShow>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 8 },
  header: { gap: 12, marginHorizontal: 16 },
});
