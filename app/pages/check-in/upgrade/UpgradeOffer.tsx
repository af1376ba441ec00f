import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { BenefitConditions } from '#/components/seat-map/BenefitConditions';
import { AccessibleGroup, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getFlowPageName } from '#/flows/tracking/flowTracking';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';
import { formatRoute } from '#/models/trips/segmentCode';
import { useScreenEvents } from '#/platform/navigation';
import { removeNavigator } from '#/store/appActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

import { CabinHeroImage } from './CabinHeroImage';
import { getLegPremiumCabin, getFlightPremiumCabin } from './cabins';
import { PremiumSeatFeatures } from './PremiumSeatFeatures';
import { UpgradeUnavailable } from './UpgradeUnavailable';
import { openCabinUpgrade } from '../shared/openCabinUpgrade';
import { findCheapestUpgrade, getAvailableUpgrades } from '../shared/availableUpgrades';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_UPGRADE: LegStepProps;
  }
}

const CABIN_NAMES = {
  ALTIVA: 'NATIVE_SEAT_SELECTION_TITLE_FIRST_CLASS',
  ALTIVA_LIGHT: 'NATIVE_SEAT_SELECTION_TITLE_ALTIVA_LIGHT',
  ALTIVA_ONE: 'NATIVE_SEAT_SELECTION_TITLE_ALTIVA_ONE',
} as const satisfies Record<PremiumCabin, string>;

const Price = ({ total, currencyCode }: Partial<CurrencyValue>) => {
  const t = useTranslations();
  const amount = MessageFormat.formatCurrency(total);
  const from = t('NATIVE_UPGRADE_FROM');
  const unit = t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_PER_PAX');
  return (
    <AccessibleGroup label={`${from} ${amount} ${currencyCode} ${unit}`} style={styles.price}>
      <Text variant="display" tone="inverse">
        {amount}
      </Text>
      <View>
        <Text variant="caption" tone="inverse">
          {from}
        </Text>
        <Text variant="strong" tone="inverse">
          {currencyCode}
        </Text>
      </View>
      <Text tone="inverse">{`${unit}*`}</Text>
    </AccessibleGroup>
  );
};

interface OfferTextProps {
  cabin: PremiumCabin;
  offer?: CabinUpgradeAncillaryUIModel;
}

const OfferText = ({ cabin, offer }: OfferTextProps) => {
  const t = useTranslations();
  return (
    <>
      <Text variant="display" tone="inverse" level={1}>
        {t(`NATIVE_CKN_APP_BANNERS_UPGRADE_TITTLE_${cabin}`)}
      </Text>
      <Text variant="lead" tone="inverse">
        {t(`NATIVE_CKN_APP_BANNERS_UPGRADE_DESCRIPTION1_${cabin}`)}{' '}
        {t(`NATIVE_CKN_APP_BANNERS_UPGRADE_DESCRIPTION2_${cabin}`)}
      </Text>
      {offer && (
        <Text variant="strong" tone="inverse">
          {`${formatRoute(offer.segmentCode)} · ${t(
            'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SEATS_REMAINING',
            { seats: offer.seatsRemaining ?? 0 },
          )}`}
        </Text>
      )}
      {offer && <Price {...offer.currency} />}
      <Text variant="caption" tone="inverse">
        {`* ${t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TERMS_CONDITIONS_APPLY')}`}
      </Text>
    </>
  );
};

/**
 * Offers a cabin upgrade before check-in. Both buttons look alike, so that declining is as easy as
 * accepting.
 */
const UpgradeOffer = (props: StepPropsOf<'MY_TRIPS_UPGRADE'>) => {
  const { flowObject, pnrCode, legCode } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { bottom } = useSafeAreaInsets();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const leg = useSelector((state: RootState) =>
    getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode),
  );
  const [showsBenefits, setShowsBenefits] = useState(false);
  useTrackScreenView(getFlowPageName('upagrade-modal', flowObject));
  const continueCheckIn = () => void flowObject.next({ props }, { skipUpgrade: true });

  // After buying the upgrade, the user returns to this screen and has nothing left to decide.
  const isBought = useRef(false);
  useScreenEvents({
    componentDidAppear: () => {
      if (isBought.current) continueCheckIn();
      isBought.current = false;
    },
  });
  if (!pnr || !leg) return <UpgradeUnavailable missing={pnr ? 'LEG' : 'TRIP'} />;

  const cart = pnr.getCartForLeg(legCode);
  const offers = cart ? getAvailableUpgrades(cart, pnr) : [];
  const getCabin = ({ segmentCode }: CabinUpgradeAncillaryUIModel) =>
    getFlightPremiumCabin(pnr, segmentCode ?? '');
  // The flights of the leg can have different cabins, at different prices. The page describes the
  // cabin whose price it names.
  const legCabin = getLegPremiumCabin(leg);
  const offer =
    findCheapestUpgrade(offers.filter((each) => getCabin(each) === legCabin)) ??
    findCheapestUpgrade(offers);
  const cabin = offer ? getCabin(offer) : legCabin;
  const { departureAirportCode: from, arrivalAirportCode: to } = leg;

  const add = () => {
    dispatch(removeNavigator());
    dispatch(TrackingActions.trackEventTouchEventUpgrade(`${from} | ${to}`));
    dispatch(openCabinUpgrade(props, { onPurchased: () => (isBought.current = true) }));
  };
  const showBenefits = () => {
    dispatch(TrackingActions.trackEventUpgradeBenefits(`${to} | ${from}`));
    setShowsBenefits(true);
  };

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <CabinHeroImage cabin={cabin} />
        <View style={[styles.text, { paddingBottom: bottom + 24 }]}>
          <OfferText cabin={cabin} offer={offer} />
          <View style={styles.buttons}>
            <ButtonGeneral
              type="outline"
              color="WHITE"
              size="big"
              style={styles.button}
              onPress={continueCheckIn}
            >
              {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_CONTINUE')}
            </ButtonGeneral>
            <ButtonGeneral size="big" style={styles.button} onPress={add}>
              {t('NATIVE_UPGRADE_BUTTON_ADD')}
            </ButtonGeneral>
          </View>
          <ButtonGeneral
            type="outline"
            color="WHITE"
            borderColor="TRANSPARENT"
            size="big"
            onPress={showBenefits}
          >
            {t('NATIVE_UPGRADE_BUTTON_BENEFITS')}
          </ButtonGeneral>
        </View>
      </ScrollView>
      <OverlayModalWrapper
        visible={showsBenefits}
        title={t(CABIN_NAMES[cabin])}
        onPress={() => setShowsBenefits(false)}
      >
        <View style={styles.benefits}>
          <PremiumSeatFeatures cabin={cabin} />
          <View style={styles.conditions}>
            <BenefitConditions />
          </View>
        </View>
      </OverlayModalWrapper>
    </View>
  );
};

UpgradeOffer.navigatorStyle = { navBarHidden: true, statusBarColor: colors.TRANSPARENT };

export default UpgradeOffer;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  content: { flexGrow: 1 },
  text: { gap: 12, paddingHorizontal: 20 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  button: { flexGrow: 1 },
  benefits: { gap: 16, padding: 20 },
  conditions: {
    gap: 4,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
});
