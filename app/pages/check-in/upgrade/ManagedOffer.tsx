import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { YesOrNo } from '#/components/controls/YesOrNo';
import { AmountRow } from '#/components/layout/AmountRow';
import { Card } from '#/components/layout/card';
import { Answers } from '#/components/page/Answers';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { NameAndDetail, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { PropsOf } from '#/config/ScreenProps';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { FrontCabin } from '#/models/trips/frontCabin';
import { UrlsManager } from '#/services/website/UrlsManager';

import { Benefits } from './Benefits';
import { cabinOfFlight } from './cabins';
import { MixedCabins } from './MixedCabins';
import { OfferHead } from './OfferHead';
import { findCheapest, getOpenOffers } from '../shared/openOffers';
import { SoldOut } from './SoldOut';

interface ManagedTrip {
  storefront: string;
  cart: CartPNR;
  pnrUIModel: PNRUIModel;
  legCode?: string;
  /** For an opener whose own cart is older than the purchase. */
  onUpgradeSuccess?: () => void;
}

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER: ManagedTrip;
  }
}

const TEXT = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER';

const titles = {
  ALTIVA: [`${TEXT}_TITLE`, `${TEXT}_SUBTITLE`],
  ALTIVA_LIGHT: [`${TEXT}_ALTIVA_LIGHT_TITLE`, `${TEXT}_ALTIVA_LIGHT_SUBTITLE`],
  ALTIVA_ONE: [`${TEXT}_ALTIVA_ONE_TITLE`, `${TEXT}_ALTIVA_ONE_SUBTITLE`],
} as const satisfies Record<FrontCabin, readonly [string, string]>;

const MIXED = [`${TEXT}_ALTIVA_LIGHT_MIXED_TITLE`, `${TEXT}_SUBTITLE`] as const;

/** The one that the offer is about, where flights differ. */
const bestOf = (cabins: readonly FrontCabin[]): FrontCabin =>
  (['ALTIVA_ONE', 'ALTIVA'] as const).find((cabin) => cabins.includes(cabin)) ??
  cabins[0] ??
  'ALTIVA';

interface FooterProps {
  offers: readonly CabinUpgradeAncillaryUIModel[];
  onDecline: () => unknown;
  onAccept: () => unknown;
}

/** What it costs at least, and the two answers. */
const Footer = ({ offers, onDecline, onAccept }: FooterProps) => {
  const t = useTexts();
  const { currency } = findCheapest(offers) ?? {};
  return (
    <PageFooter>
      <AmountRow
        name={
          <NameAndDetail name={t(`${TEXT}_PRICE_TITLE`)} detail={t(`${TEXT}_PRICE_DESCRIPTION`)} />
        }
        amount={
          <Text variant="display">
            {MessageFormat.formatCurrency(currency?.total)}
            <Text variant="caption">{` ${currency?.currencyCode ?? ''}`}</Text>
          </Text>
        }
        style={styles.price}
      />
      <YesOrNo
        yes={{ text: t(`${TEXT}_ACCEPT_CTA`), onPress: onAccept }}
        no={{ text: t(`${TEXT}_CANCEL_CTA`), onPress: onDecline }}
      />
    </PageFooter>
  );
};

/** Offers the cabin at the front to whoever manages a booking. */
const ManagedOffer = (props: PropsOf<'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER'>) => {
  const { componentId, cart, pnrUIModel, legCode, onUpgradeSuccess } = props;
  const t = useTexts();
  const offers = getOpenOffers(cart, pnrUIModel);
  const close = () => NavigationService.dismissModal(componentId);
  if (offers.length === 0) {
    return (
      <Page
        ground="purple"
        footer={<Answers accept={{ text: t('NATIVE_BUTTON_OK'), onPress: close }} />}
      >
        <SoldOut cart={cart} />
      </Page>
    );
  }
  const flights = offers.map(({ segmentCode }) => ({
    segmentCode: segmentCode ?? '',
    cabin: cabinOfFlight(pnrUIModel, segmentCode ?? ''),
  }));
  const cabin = bestOf(flights.map((flight) => flight.cabin));
  const isMixed = flights.some((flight) => flight.cabin !== cabin);
  const [title, subtitle] = isMixed && cabin === 'ALTIVA' ? MIXED : titles[cabin];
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
    <Page ground="purple" footer={<Footer offers={offers} onDecline={close} onAccept={accept} />}>
      <OfferHead cabin={cabin} title={t(title)} subtitle={t(subtitle)} />
      <Card padding={16} style={styles.card}>
        {isMixed && (
          <View style={styles.flights}>
            <MixedCabins flights={flights} />
          </View>
        )}
        <Benefits
          cabin={isMixed ? undefined : cabin}
          isAtHome={!pnrUIModel.getLegByCode(legCode ?? '')?.isInternationalFlight()}
        />
        <Touchable accessibilityRole="link" style={styles.terms} onPress={openTerms}>
          <Text tone="link" center style={styles.underlined}>
            {t(`${TEXT}_TERMS_AND_CONDITIONS_CTA`)}
          </Text>
        </Touchable>
      </Card>
    </Page>
  );
};

ManagedOffer.navigatorStyle = {
  navBarHidden: true,
  statusBarColor: colors.ALTIVA_UPGRADE_LIGHT,
  statusBarStyle: 'dark',
} as const;

export default ManagedOffer;

const styles = StyleSheet.create({
  price: { alignItems: 'center' },
  card: { gap: 16, paddingBottom: 0 },
  flights: {
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  // The whole strip below the line can be pressed.
  terms: {
    justifyContent: 'center',
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
  underlined: { textDecorationLine: 'underline' },
});
