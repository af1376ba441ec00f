import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { YesNoButtons } from '#/components/controls/YesNoButtons';
import { AmountRow } from '#/components/layout/AmountRow';
import Card from '#/components/layout/card/Card';
import { ConfirmFooter } from '#/components/page/ConfirmFooter';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { NameAndDetail, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { PropsOf } from '#/config/ScreenProps';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';
import { formatRoute } from '#/models/trips/segmentCode';
import { UrlsManager } from '#/services/website/UrlsManager';

import { PremiumCabinBenefits } from './PremiumCabinBenefits';
import { getFlightPremiumCabin, getHighestCabin } from './cabins';
import { MixedCabins } from './MixedCabins';
import { UpgradeOfferHeader } from './UpgradeOfferHeader';
import { findCheapestUpgrade, getAvailableUpgrades } from '../shared/availableUpgrades';
import { SoldOut } from './SoldOut';

interface ManagedTrip {
  storefront: string;
  cart: CartPNR;
  pnrUIModel: PNRUIModel;
  legCode: string;
  onUpgradeSuccess?: () => void;
}

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER: ManagedTrip;
  }
}

const TEXT_PREFIX = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER';

const titles = {
  ALTIVA: [`${TEXT_PREFIX}_TITLE`, `${TEXT_PREFIX}_SUBTITLE`],
  ALTIVA_LIGHT: [`${TEXT_PREFIX}_ALTIVA_LIGHT_TITLE`, `${TEXT_PREFIX}_ALTIVA_LIGHT_SUBTITLE`],
  ALTIVA_ONE: [`${TEXT_PREFIX}_ALTIVA_ONE_TITLE`, `${TEXT_PREFIX}_ALTIVA_ONE_SUBTITLE`],
} as const satisfies Record<PremiumCabin, readonly [string, string]>;

const MIXED_CABIN_TITLES = [
  `${TEXT_PREFIX}_ALTIVA_LIGHT_MIXED_TITLE`,
  `${TEXT_PREFIX}_SUBTITLE`,
] as const;

interface FooterProps {
  offers: readonly CabinUpgradeAncillaryUIModel[];
  onDecline: () => unknown;
  onAccept: () => unknown;
}

const Footer = ({ offers, onDecline, onAccept }: FooterProps) => {
  const t = useTranslations();
  const { currency } = findCheapestUpgrade(offers) ?? {};
  return (
    <PageFooter>
      <AmountRow
        name={
          <NameAndDetail
            name={t(`${TEXT_PREFIX}_PRICE_TITLE`)}
            detail={t(`${TEXT_PREFIX}_PRICE_DESCRIPTION`)}
          />
        }
        amount={
          <Text variant="display">
            {MessageFormat.formatCurrency(currency?.total)}
            <Text variant="caption">{` ${currency?.currencyCode ?? ''}`}</Text>
          </Text>
        }
        style={styles.price}
      />
      <YesNoButtons
        yes={{ text: t(`${TEXT_PREFIX}_ACCEPT_CTA`), onPress: onAccept }}
        no={{ text: t(`${TEXT_PREFIX}_CANCEL_CTA`), onPress: onDecline }}
      />
    </PageFooter>
  );
};

const ManageBookingUpgradeOffer = (
  props: PropsOf<'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER'>,
) => {
  const { componentId, cart, pnrUIModel, legCode, onUpgradeSuccess } = props;
  const t = useTranslations();
  const offers = getAvailableUpgrades(cart, pnrUIModel);
  const close = () => NavigationService.dismissModal(componentId);
  if (offers.length === 0) {
    return (
      <Page
        background="purple"
        footer={<ConfirmFooter accept={{ text: t('NATIVE_BUTTON_OK'), onPress: close }} />}
      >
        <SoldOut cart={cart} />
      </Page>
    );
  }
  const flights = offers.map(({ segmentCode }) => ({
    segmentCode: segmentCode ?? '',
    cabin: getFlightPremiumCabin(pnrUIModel, segmentCode ?? ''),
  }));
  const cabin = getHighestCabin(flights.map((flight) => flight.cabin));
  const isMixed = flights.some((flight) => flight.cabin !== cabin);
  const [title, subtitle] = isMixed && cabin === 'ALTIVA' ? MIXED_CABIN_TITLES : titles[cabin];
  const routes = flights.map(({ segmentCode }) => formatRoute(segmentCode));
  const accept = () =>
    NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION,
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: { pnrCode: pnrUIModel.pnrCode, legCode, onUpgradeSuccess },
    });

  const openTerms = () =>
    NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_PAGE_TITLE'),
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: {
        uri: UrlsManager.getInstance().resolveCabinUpgradeTermsAndConditionUrl('en'),
      },
    });

  return (
    <Page
      background="purple"
      footer={<Footer offers={offers} onDecline={close} onAccept={accept} />}
    >
      <UpgradeOfferHeader
        cabin={cabin}
        title={t(title)}
        subtitle={isMixed ? t(subtitle) : `${routes.join(', ')}\n${t(subtitle)}`}
      />
      <Card padding={16} style={styles.card}>
        {isMixed && (
          <View style={styles.flights}>
            <MixedCabins flights={flights} />
          </View>
        )}
        <PremiumCabinBenefits
          cabin={isMixed ? undefined : cabin}
          isDomestic={!pnrUIModel.getLegByCode(legCode)?.isInternationalFlight()}
        />
        <Touchable accessibilityRole="link" style={styles.terms} onPress={openTerms}>
          <Text tone="link" center style={styles.underlined}>
            {t(`${TEXT_PREFIX}_TERMS_AND_CONDITIONS_CTA`)}
          </Text>
        </Touchable>
      </Card>
    </Page>
  );
};

ManageBookingUpgradeOffer.navigatorStyle = {
  navBarHidden: true,
  statusBarColor: colors.ALTIVA_UPGRADE_LIGHT,
  statusBarStyle: 'dark',
} as const;

export default ManageBookingUpgradeOffer;

const styles = StyleSheet.create({
  price: { alignItems: 'center' },
  card: { gap: 16, paddingBottom: 0 },
  flights: {
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  terms: {
    justifyContent: 'center',
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
  underlined: { textDecorationLine: 'underline' },
});
