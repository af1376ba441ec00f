import { useCallback, useDeferredValue, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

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

const PRERENDERED_NEIGHBORS = 1;

const ENTER_DURATION_MS = 300;

export const HomePages = () => {
  const pages = useHomePages();
  const [homeCard] = useHomeCards();
  const { pager, index, goToPage, onPageChange } = useCurrentPage(
    pages.map(({ key }) => key),
    findInitialPageKey(pages),
  );
  const [position] = useState(() => new Animated.Value(index));
  const [scenes, setScenes] = useState<Readonly<Record<string, BackdropProps | undefined>>>({});
  const onBackdropChange = useCallback(
    (key: string, scene: BackdropProps) => setScenes((before) => ({ ...before, [key]: scene })),
    [],
  );
  const notice = usePushUnavailableNotice();
  useMenuButton();
  // The current page renders first, so that it can be used before its neighbors are ready.
  const nearbyPages = pages.slice(
    Math.max(index - PRERENDERED_NEIGHBORS, 0),
    index + PRERENDERED_NEIGHBORS + 1,
  );
  // A new array in each render would never count as the same value, so the keys are one string.
  const deferredKeys = useDeferredValue(nearbyPages.map(({ key }) => key).join('\n'), '');
  const renderedKeys = deferredKeys.split('\n');
  const isRendered = (pageIndex: number) =>
    pageIndex === index || renderedKeys.includes(pages[pageIndex]!.key);

  const renderPage = (page: HomePage, isCurrent: boolean) => {
    const { key } = page;
    if (page.kind === 'trip') {
      return (
        <TripErrorBoundary key={key} pnr={page.pnr}>
          <TripPage trip={page} {...{ isCurrent, notice }} />
        </TripErrorBoundary>
      );
    }
    const isOnlyPage = pages.length === 1;
    return (
      <View key={key} style={styles.pages}>
        {isCurrent && (
          <ScrollView style={styles.notices} contentContainerStyle={styles.noticesContent}>
            <OrderNotices />
          </ScrollView>
        )}
        {page.kind === 'promotions' ? (
          <PromotionsPage {...{ isOnlyPage, isCurrent, notice, onBackdropChange }} />
        ) : (
          <BenefitsPage card={page.card} {...{ homeCard, isCurrent, onBackdropChange }} />
        )}
      </View>
    );
  };

  return (
    <View style={styles.background}>
      <View style={styles.pages}>
        <ParallaxBackdrop
          scenes={pages.map(({ key }, pageIndex) => {
            const scene = isRendered(pageIndex) ? scenes[key] : undefined;
            return scene && { key, hasTabs: pages.length > 1, ...scene };
          })}
          {...{ index, position }}
        />
        <TransitionView from={{ opacity: 0 }} to={{ opacity: 1 }} duration={ENTER_DURATION_MS}>
          <HomeHeader />
        </TransitionView>
        {pages.length > 1 && <HomeTabs {...{ pages, index, position }} onPress={goToPage} />}
        <TransitionView
          from={{ opacity: 0, translateY: 40 }}
          to={{ opacity: 1 }}
          duration={ENTER_DURATION_MS}
          style={styles.pages}
        >
          <Pager
            ref={pager}
            index={index}
            onPositionChange={(value) => position.setValue(value)}
            onPageChange={onPageChange}
          >
            {pages.map((page, pageIndex) =>
              isRendered(pageIndex) ? renderPage(page, pageIndex === index) : null,
            )}
          </Pager>
        </TransitionView>
      </View>
      <TermsNotice />
      <PrivacyNotice />
    </View>
  );
};

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  pages: { flex: 1 },
  // The slides below fill the rest of the page and can't scroll with the notices.
  notices: { flexGrow: 0, maxHeight: '50%' },
  noticesContent: { paddingHorizontal: 16 },
});
