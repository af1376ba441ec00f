import { useCallback, useDeferredValue, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import type { BackdropProps } from '#/components/layout/Backdrop';
import Pager from '#/components/layout/pager';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { TripErrorBoundary } from '#/components/trip/TripErrorBoundary';
import { colors } from '#/config/theme';

import { BenefitsPage } from './benefits/BenefitsPage';
import { HomeHeader } from './HomeHeader';
import { HomeTabs } from './HomeTabs';
import { usePushUnavailableNotice } from './notices/usePushUnavailableNotice';
import { OrderNotices } from './notices/OrderNotices';
import { PrivacyNotice } from './notices/PrivacyNotice';
import { TermsNotice } from './notices/TermsNotice';
import { findInitialPageKey, type HomePage } from './pages';
import { PromotionsPage } from './promotions/PromotionsPage';
import { ParallaxBackdrop } from './ParallaxBackdrop';
import { TripPage } from './trip/TripPage';
import { useHomeCards, useHomePages } from './useHomePages';
import { useMenuButton } from './useMenuButton';
import { useCurrentPage } from './useCurrentPage';

/** Pages further away than this are drawn when they come closer. */
const PRERENDERED_NEIGHBORS = 1;

/** How long it takes until all of Home stands there, in milliseconds. It can be used at once. */
const ENTER_DURATION_MS = 300;

/** The pages of Home side by side. Offers stand over a picture of their own, trips over the night. */
export const HomePages = () => {
  const pages = useHomePages();
  const [homeCard] = useHomeCards();
  const { pager, index, show, onPageChange } = useCurrentPage(
    pages.map(({ key }) => key),
    findInitialPageKey(pages),
  );
  const [position] = useState(() => new Animated.Value(index));
  const [scenes, setScenes] = useState<Readonly<Record<string, BackdropProps | undefined>>>({});
  const onScene = useCallback(
    (key: string, scene: BackdropProps) => setScenes((before) => ({ ...before, [key]: scene })),
    [],
  );
  const notice = usePushUnavailableNotice();
  useMenuButton();
  // The page in view can be used before those beside it are drawn.
  const around = pages.slice(
    Math.max(index - PRERENDERED_NEIGHBORS, 0),
    index + PRERENDERED_NEIGHBORS + 1,
  );
  const drawnKeys = useDeferredValue(around.map(({ key }) => key).join('\n'), '').split('\n');
  const isDrawn = (place: number) => place === index || drawnKeys.includes(pages[place]!.key);

  const drawPage = (page: HomePage, isCurrent: boolean) => {
    const { key } = page;
    if (page.kind === 'trip') {
      return (
        <TripErrorBoundary key={key} pnr={page.pnr}>
          <TripPage trip={page} {...{ isCurrent, notice }} />
        </TripErrorBoundary>
      );
    }
    if (page.kind === 'promotions') {
      const isOnlyPage = pages.length === 1;
      return <PromotionsPage key={key} {...{ isOnlyPage, isCurrent, notice, onScene }} />;
    }
    return (
      <BenefitsPage key={key} card={page.card} homeCard={homeCard} {...{ isCurrent, onScene }} />
    );
  };

  return (
    <View style={styles.ground}>
      <View style={styles.pages}>
        <ParallaxBackdrop
          scenes={pages.map(({ key }, place) => {
            const scene = isDrawn(place) ? scenes[key] : undefined;
            return scene && { key, hasTabs: pages.length > 1, ...scene };
          })}
          {...{ index, position }}
        />
        <TransitionView from={{ opacity: 0 }} to={{ opacity: 1 }} duration={ENTER_DURATION_MS}>
          <HomeHeader />
        </TransitionView>
        <OrderNotices />
        {pages.length > 1 && <HomeTabs {...{ pages, index, position }} onPress={show} />}
        <TransitionView
          from={{ opacity: 0, translateY: 40 }}
          to={{ opacity: 1 }}
          duration={ENTER_DURATION_MS}
          style={styles.pages}
        >
          <Pager
            ref={pager}
            index={index}
            onPositionChange={(place) => position.setValue(place)}
            onPageChange={onPageChange}
          >
            {pages.map((page, place) => (isDrawn(place) ? drawPage(page, place === index) : null))}
          </Pager>
        </TransitionView>
      </View>
      <TermsNotice />
      <PrivacyNotice />
    </View>
  );
};

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  pages: { flex: 1 },
});
