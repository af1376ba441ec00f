import { useCallback, useDeferredValue, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import type { BackdropProps } from '#/components/layout/Backdrop';
import Pager from '#/components/layout/pager';
import { Moving } from '#/components/page/motion/Moving';
import { LeftOutOnFailure } from '#/components/trip/LeftOutOnFailure';
import { colors } from '#/config/theme';

import { BenefitsPage } from './benefits/BenefitsPage';
import { HomeHeader } from './HomeHeader';
import { HomeTabs } from './HomeTabs';
import { useNoAlertsNotice } from './notices/NoAlertsNotice';
import { OrderNotices } from './notices/OrderNotices';
import { PrivacyNotice } from './notices/PrivacyNotice';
import { TermsNotice } from './notices/TermsNotice';
import { findFirstKey, type HomePage } from './pages';
import { PromotionsPage } from './promotions/PromotionsPage';
import { Scenery } from './Scenery';
import { TripPage } from './trip/TripPage';
import { useCardsOnHome, useHomePages } from './useHomePages';
import { useMenuButton } from './useMenuButton';
import { useShownPage } from './useShownPage';

/** Pages further away than this are drawn when they come closer. */
const REACH = 1;

/** How long it takes until all of Home stands there, in milliseconds. It can be used at once. */
const ENTRANCE = 300;

/** The pages of Home side by side. Offers stand over a picture of their own, trips over the night. */
export const HomePages = () => {
  const pages = useHomePages();
  const [homeCard] = useCardsOnHome();
  const { pager, index, show, onPage } = useShownPage(
    pages.map(({ key }) => key),
    findFirstKey(pages),
  );
  const [position] = useState(() => new Animated.Value(index));
  const [scenes, setScenes] = useState<Readonly<Record<string, BackdropProps | undefined>>>({});
  const onScene = useCallback(
    (key: string, scene: BackdropProps) => setScenes((before) => ({ ...before, [key]: scene })),
    [],
  );
  const notice = useNoAlertsNotice();
  useMenuButton();
  // The page in view can be used before those beside it are drawn.
  const around = pages.slice(Math.max(index - REACH, 0), index + REACH + 1);
  const drawnKeys = useDeferredValue(around.map(({ key }) => key).join('\n'), '').split('\n');
  const isDrawn = (place: number) => place === index || drawnKeys.includes(pages[place]!.key);

  const drawPage = (page: HomePage, isCurrent: boolean) => {
    const { key } = page;
    if (page.kind === 'trip') {
      return (
        <LeftOutOnFailure key={key} pnr={page.pnr}>
          <TripPage trip={page} {...{ isCurrent, notice }} />
        </LeftOutOnFailure>
      );
    }
    if (page.kind === 'promotions') {
      const isAlone = pages.length === 1;
      return <PromotionsPage key={key} {...{ isAlone, isCurrent, notice, onScene }} />;
    }
    return (
      <BenefitsPage key={key} card={page.card} homeCard={homeCard} {...{ isCurrent, onScene }} />
    );
  };

  return (
    <View style={styles.ground}>
      <View style={styles.pages}>
        <Scenery
          scenes={pages.map(({ key }, place) => {
            const scene = isDrawn(place) ? scenes[key] : undefined;
            return scene && { key, hasTabs: pages.length > 1, ...scene };
          })}
          {...{ index, position }}
        />
        <Moving from={{ opacity: 0 }} to={{ opacity: 1 }} duration={ENTRANCE}>
          <HomeHeader />
        </Moving>
        <OrderNotices />
        {pages.length > 1 && <HomeTabs {...{ pages, index, position }} onPress={show} />}
        <Moving
          from={{ opacity: 0, translateY: 40 }}
          to={{ opacity: 1 }}
          duration={ENTRANCE}
          style={styles.pages}
        >
          <Pager
            ref={pager}
            index={index}
            onMove={(place) => position.setValue(place)}
            onPage={onPage}
          >
            {pages.map((page, place) => (isDrawn(place) ? drawPage(page, place === index) : null))}
          </Pager>
        </Moving>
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
