import { useCallback, useDeferredValue, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import type { BackdropPicture } from '#/components/layout/Backdrop';
import Pager from '#/components/layout/pager';
import { Moving } from '#/components/page/motion/Moving';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { LeftOutOnFailure } from '#/components/trip/LeftOutOnFailure';
import { colors } from '#/config/theme';
import { getAirportImageUrl } from '#/services/content/pictureAddresses';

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

const NO_PICTURE: BackdropPicture = { uri: '' };

/** What lies behind each page: the destination of a trip, or what a page with slides shows now. */
const useScenes = (pages: readonly HomePage[]) => {
  const destinations = useDestinationPictures(
    pages.flatMap((page) => (page.kind === 'trip' ? page.leg.arrivalAirportCode : [])),
  );
  const [shown, setShown] = useState<Readonly<Record<string, BackdropPicture | undefined>>>({});
  const onPicture = useCallback(
    (key: string, picture: BackdropPicture) =>
      setShown((before) => ({ ...before, [key]: picture })),
    [],
  );
  const scenes = pages.map((page) => {
    const isLow = page.kind === 'trip';
    const picture = isLow
      ? { uri: getAirportImageUrl(destinations, page.leg.arrivalAirportCode) }
      : (shown[page.key] ?? NO_PICTURE);
    return { key: page.key, picture, isLow };
  });
  return { scenes, onPicture };
};

/** The pages of Home side by side, each over its picture. */
export const HomePages = () => {
  const pages = useHomePages();
  const [homeCard] = useCardsOnHome();
  const { pager, index, show, onPage } = useShownPage(
    pages.map(({ key }) => key),
    findFirstKey(pages),
  );
  const [position] = useState(() => new Animated.Value(index));
  const { scenes, onPicture } = useScenes(pages);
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
      return <PromotionsPage key={key} {...{ isAlone, isCurrent, notice, onPicture }} />;
    }
    return (
      <BenefitsPage key={key} card={page.card} homeCard={homeCard} {...{ isCurrent, onPicture }} />
    );
  };

  return (
    <View style={styles.ground}>
      <Scenery
        scenes={scenes.map((scene, place) => (isDrawn(place) ? scene : undefined))}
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
      <TermsNotice />
      <PrivacyNotice />
    </View>
  );
};

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  pages: { flex: 1 },
});
