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
  /** No trip and no card stands beside it: only then the ideas go on by themselves. */
  isOnlyPage: boolean;
  isCurrent: boolean;
  notice: ReactNode;
  /** Gets what lies behind the slide in view. */
  onScene: (pageKey: string, scene: BackdropProps) => void;
}

/** Where to next: the search for a destination, and ideas for it. */
export const PromotionsPage = memo(({ isOnlyPage, isCurrent, notice, onScene }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const firstName = useSelector(getFirstName);
  const areTripsUnread = useSelector(hasNeverLoadedMemberTrips);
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
  const [shown, setShown] = useState(0);
  const [chosen, setChosen] = useState(0);
  // A shorter list may have arrived.
  const index = Math.min(shown, Math.max(slides.length - 1, 0));
  const position = chosen < personal.length ? chosen : 0;

  // Trips come before adverts.
  const areSlidesShown = !areTripsUnread;
  const [before, picture, after] = [index - 1, index, index + 1].map((place) =>
    areSlidesShown ? getSlideImageUrl(slides[place], position) : '',
  );
  const { words, measureAt } = useSlideTextAreas();
  // It fades in behind the page, which does not wait for it.
  useEffect(
    () =>
      startTransition(() => {
        const sceneOf = (uri = '', place: number) => ({ source: { uri }, textArea: words[place] });
        const next = [sceneOf(before, index - 1), sceneOf(after, index + 1)];
        onScene('promotions', { ...sceneOf(picture, index), next });
      }),
    [onScene, before, picture, after, index, words],
  );
  const hasPersonal = areSlidesShown && slides.some((slide) => 'personal' in slide);
  useImpression(() => dispatch(trackPersonalImpression()), hasPersonal);

  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <SearchBox />
        {areTripsUnread && <MemberTripsLoadNotice />}
        {notice}
      </View>
      {areSlidesShown && (
        <SlideShow
          index={index}
          intervalMs={isOnlyPage ? SLIDE_INTERVAL_MS : undefined}
          isCurrent={isCurrent}
          onSlideChange={setShown}
        >
          {slides.map((slide, place) =>
            'personal' in slide ? (
              <PersonalSlide
                key={place}
                firstName={firstName}
                onMeasure={measureAt(place)}
                onPositionChange={setChosen}
                position={position}
                promotions={slide.personal}
              />
            ) : (
              <HomePromotionSlide
                key={place}
                promotion={slide.promotion}
                onMeasure={measureAt(place)}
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
  head: { gap: 12, marginHorizontal: 16 },
});
