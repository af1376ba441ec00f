import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Backdrop, type BackdropPicture } from '#/components/layout/Backdrop';
import Pager from '#/components/layout/pager';
import { Moving } from '#/components/page/motion/Moving';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { LeftOutOnFailure } from '#/components/trip/LeftOutOnFailure';
import { colors } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { getAirportImageUrl } from '#/services/content/pictureAddresses';

import { BenefitsPage } from './benefits/BenefitsPage';
import { HomeHeader } from './HomeHeader';
import { HomeTabs } from './HomeTabs';
import { useNoAlertsNotice } from './notices/NoAlertsNotice';
import { OrderNotices } from './notices/OrderNotices';
import { PrivacyNotice } from './notices/PrivacyNotice';
import { TermsNotice } from './notices/TermsNotice';
import { findNextLeg, type HomePage } from './pages';
import { PromotionsPage } from './promotions/PromotionsPage';
import { TripPage } from './trip/TripPage';
import { useHomePages } from './useHomePages';
import { useMenuButton } from './useMenuButton';
import { useShownPage } from './useShownPage';

/** Pages further away than this are drawn when they come closer. */
const REACH = 1;

/** How long it takes until all of Home stands there, in milliseconds. It can be used at once. */
const ENTRANCE = 300;

/** The pages of Home side by side, over the picture of the one in view. */
export const HomePages = () => {
  const pages = useHomePages();
  const { pager, index, show, onPage, stay } = useShownPage(pages.map(({ key }) => key));
  const destinations = useDestinationPictures(
    pages.flatMap((each) => (each.kind === 'trip' ? each.leg.arrivalAirportCode : [])),
  );
  const notice = useNoAlertsNotice();
  useMenuButton();
  // The page in view can be used before those beside it are drawn.
  const around = pages.slice(Math.max(index - REACH, 0), index + REACH + 1);
  const drawnKeys = useDeferredValue(around.map(({ key }) => key).join('\n'), '').split('\n');
  const [promotionPicture, setPromotionPicture] = useState('');
  const [benefitPicture, setBenefitPicture] = useState<ImageKey>('BOOKING_BG');

  const page = pages[index]!;
  const pictures: Record<HomePage['kind'], BackdropPicture> = {
    trip: {
      uri:
        page.kind === 'trip' ? getAirportImageUrl(destinations, page.leg.arrivalAirportCode) : '',
    },
    promotions: { uri: promotionPicture },
    benefits: { image: benefitPicture },
  };

  const drawPage = (drawn: HomePage, isCurrent: boolean) => {
    const { key } = drawn;
    if (drawn.kind === 'trip') {
      return (
        <LeftOutOnFailure key={key} pnr={drawn.pnr}>
          <TripPage trip={drawn} {...{ isCurrent, notice }} onLeave={stay} />
        </LeftOutOnFailure>
      );
    }
    if (drawn.kind === 'promotions') {
      return (
        <PromotionsPage
          key={key}
          isCurrent={isCurrent}
          notice={notice}
          onPicture={setPromotionPicture}
        />
      );
    }
    return (
      <BenefitsPage
        key={key}
        card={drawn.card}
        isCurrent={isCurrent}
        onPicture={setBenefitPicture}
      />
    );
  };

  return (
    <View style={styles.ground}>
      <Backdrop picture={pictures[page.kind]} isLow={page.kind === 'trip'} />
      <Moving from={{ opacity: 0 }} to={{ opacity: 1 }} duration={ENTRANCE}>
        <HomeHeader nextLeg={findNextLeg(pages)} />
      </Moving>
      <OrderNotices />
      {pages.length > 1 && <HomeTabs pages={pages} index={index} onPress={show} />}
      <Moving
        from={{ opacity: 0, translateY: 40 }}
        to={{ opacity: 1 }}
        duration={ENTRANCE}
        style={styles.pages}
      >
        <Pager ref={pager} index={index} onPage={onPage}>
          {pages.map((each, place) =>
            place === index || drawnKeys.includes(each.key)
              ? drawPage(each, place === index)
              : null,
          )}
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
