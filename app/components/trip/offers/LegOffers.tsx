import { useDispatch } from 'react-redux';

import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { buyBridgePass, buySeats, isBoughtInFirstCheckIn } from '#/flows/actions/offerActions';
import { useImpression, useScreenId } from '#/platform/navigation';
import { addCampaign } from '#/services/website/addCampaign';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import type { TimedLeg } from '#/store/trips/legTimes';

import { AncillaryBanner } from './AncillaryBanner';
import { BRIDGE_AIRPORT, chooseOffers, hasOffers, type OfferKind } from './chooseOffers';
import { HighlightBenefitBanner } from './HighlightBenefitBanner';
import { findLoungeAccess } from './findLoungeAccess';
import { useOfferCriteria } from './useOfferCriteria';

interface AncillaryOffer {
  title: TranslationKey;
  body: TranslationKey;
  discount: TranslationKey;
  image: ImageKey;
  color: ColorKey;
  type: string;
}

const ancillaryOffers: Record<Exclude<OfferKind, 'HERTZ'>, AncillaryOffer> = {
  QV_PLUS: {
    title: 'NATIVE_ANCILLARY_QV_PLUS_BANNER_TITLE',
    body: 'NATIVE_ANCILLARY_QV_PLUS_BANNER_BODY',
    discount: 'INIT_ANCILLARY_QV_PLUS_DISCOUNT',
    image: 'ANCILLARY_BANNER_QV_PLUS',
    color: 'ANCILLARY_LIGHT_BLUE',
    type: 'DAZavi',
  },
  ZIV: {
    title: 'NATIVE_ANCILLARY_ZIV_BANNER_TITLE',
    body: 'NATIVE_ANCILLARY_ZIV_BANNER_BODY',
    discount: 'INIT_ANCILLARY_ZIV_DISCOUNT',
    image: 'ANCILLARY_BANNER_ZIV',
    color: 'ANCILLARY_MEDIUM_BLUE',
    type: 'ZIV',
  },
};

const {
  trackEventProductImpressionSeatCarAncillary: trackSeatOrCarImpression,
  trackEventProductImpressionGenericAncillary: trackExtraImpression,
  trackEventProductClickSeatCarAncillary: trackSeatOrCarClick,
  trackEventProductClickGenericAncillary: trackExtraClick,
  trackEventVisaRedeemImpression,
} = TrackingActions;

const LOUNGE = 'Salon Altiva';

interface Props {
  trip: TimedLeg;
  showsOnlySeatOffer?: boolean;
}

export const LegOffers = ({ trip, showsOnlySeatOffer = false }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const criteria = useOfferCriteria(trip);
  const kinds = chooseOffers(criteria).filter((kind) => !showsOnlySeatOffer || kind === 'QV_PLUS');
  const loungeAccess =
    hasOffers(trip.leg) && criteria.isTraveling
      ? findLoungeAccess(criteria.cards, criteria.tier)
      : undefined;
  const codes = { pnrCode: trip.pnr.pnrCode, legCode: trip.leg.legCode };

  const loungeCard = criteria.cards.find(
    ({ cardType, cardTier }) => cardType === 'VISA' && cardTier !== 'CLASSIC',
  );
  useImpression(() => {
    if (!loungeAccess || !loungeCard) return;
    const cardName = loungeCard.trackingName;
    const screenName = `Home - ${cardName}`;
    dispatch(trackEventVisaRedeemImpression({ benefit: LOUNGE, cardName, screenName }));
  });

  const renderAncillary = (kind: 'QV_PLUS' | 'ZIV') => {
    const { image, color, type, ...keys } = ancillaryOffers[kind];
    const arrivesAtBridge = kind === 'ZIV' && trip.leg.arrivalAirportCode === BRIDGE_AIRPORT;
    const body = t(arrivesAtBridge ? 'NATIVE_ANCILLARY_ZIV_BANNER_BODY_ARRIVAL' : keys.body);
    const texts = { title: t(keys.title), body, discount: t(keys.discount) };
    const isSeat = kind === 'QV_PLUS';
    const open = () => {
      if (isBoughtInFirstCheckIn(trip)) {
        dispatch((isSeat ? trackSeatOrCarClick : trackExtraClick)({ ...texts, type }));
      }
      return dispatch((isSeat ? buySeats : buyBridgePass)({ componentId, ...codes }));
    };
    return (
      <AncillaryBanner
        key={kind}
        {...texts}
        image={images[image]}
        color={color}
        onPress={open}
        onImpression={() =>
          dispatch((isSeat ? trackSeatOrCarImpression : trackExtraImpression)({ ...texts, type }))
        }
      />
    );
  };

  const renderCar = () => {
    const { name = '', image = '', dailyPrice, currency, deepLink = '' } = criteria.car ?? {};
    const texts = {
      title: name,
      body: t('NATIVE_ANCILLARY_HERTZ_BANNER_BODY'),
      discount: `${MessageFormat.getCurrencySymbol(currency)}${dailyPrice} ${currency} ${t('NATIVE_ANCILLARY_HERTZ_PER_DAY')}`,
    };
    const open = () => {
      dispatch(trackSeatOrCarClick({ key: 0, title: name, creative: name, type: 'Hertz' }));
      return NavigationService.push(componentId, {
        screen: ScreenNames.PROMOTIONS_DETAILS,
        passProps: { url: addCampaign(deepLink, 'hertzDynamicAncillary') },
      });
    };
    return (
      <AncillaryBanner
        key="HERTZ"
        {...texts}
        image={{ uri: image }}
        color="QV_BRAND_BLUE"
        onPress={open}
        onImpression={() => dispatch(trackSeatOrCarImpression({ ...texts, type: 'Hertz' }))}
      />
    );
  };

  return (
    <>
      {kinds.map((kind) => (kind === 'HERTZ' ? null : renderAncillary(kind)))}
      {loungeAccess && (
        <HighlightBenefitBanner
          title={t('NATIVE_SALON_ALTIVA_BANNER_TITLE')}
          content={t(loungeAccess.text)}
          buttonText={t('NATIVE_SALON_ALTIVA_BANNER_CTA_TEXT')}
          imgSrc={images.SALON_ALTIVA_BANNER_THUMBNAIL}
          onButtonPress={() =>
            NavigationService.showModal({
              screen: ScreenNames.HIGHLIGHT_BENEFIT_DETAIL,
              passProps: { cardCode: loungeAccess.cardCode },
            })
          }
        />
      )}
      {kinds.includes('HERTZ') && renderCar()}
    </>
  );
};
