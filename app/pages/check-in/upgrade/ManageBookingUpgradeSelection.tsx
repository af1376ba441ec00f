import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow, useManageBookingCart } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { PropsOf } from '#/config/ScreenProps';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isOpenForUpgrades } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { UpgradeFlightOption } from './UpgradeFlightOption';
import { UpgradeUnavailable } from './UpgradeUnavailable';
import { confirmPaidSeatLoss } from '../shared/confirmPaidSeatLoss';
import { getAvailableUpgrades } from '../shared/availableUpgrades';
import { trackUpgradeSelection } from './trackUpgradeSelection';
import { UpgradeSteps } from './UpgradeSteps';
import { useAutoSavedUpgradeSelection } from './useAutoSavedUpgradeSelection';

interface ManagedUpgrade {
  pnrCode: string;
  legCode?: string;
  onUpgradeSuccess?: () => void;
}

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION: ManagedUpgrade;
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION'>;

const TEXT_PREFIX = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION';

const Flights = ({
  cart,
  pnr,
  componentId,
  ...trip
}: Props & { cart: CartPNR; pnr: PNRUIModel }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const offers = getAvailableUpgrades(cart, pnr);
  const { selection, cartWithoutUpgrades, cartWithUpgrades, isSaving, saveSelection } =
    useAutoSavedUpgradeSelection({
      ...trip,
      cart,
      offers,
    });

  const flights = pnr
    .getAllLegs()
    .filter(isOpenForUpgrades)
    .flatMap(({ segments }) => segments.filter((segment) => !segment.isTJXSegment()))
    .flatMap(({ segmentCode }) => segmentCode ?? []);
  const getUnavailableReason = (segmentCode: string) =>
    cart.countOutsidePremiumCabin(segmentCode) === 0 ? 'isBought' : 'isFull';
  const openSummary = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART,
      modalPresentationStyle: 'pageSheet',
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: { pnrCode: trip.pnrCode },
    });

  const saveAndContinue = async () => {
    const saved = await saveSelection();
    if (!saved || Navigation.getTopScreenId() !== componentId) return;
    // Another device may have bought the upgrade in the meantime. The flights now show that.
    if (!getAvailableUpgrades(saved, pnr).some(selection.isSelected)) return;
    trackUpgradeSelection(dispatch, cart, selection.selectedOffers);
    await NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_PAYMENT,
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: trip,
    });
  };

  const confirmAndContinue = () =>
    confirmPaidSeatLoss({
      cart: cartWithoutUpgrades,
      segmentCodes: selection.segmentCodes,
      onConfirm: saveAndContinue,
    });

  return (
    <Page
      background="purple"
      header={<UpgradeSteps step={1} />}
      footer={
        <PageFooter>
          <PriceRow
            alwaysShowsCents
            title={t('NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART_TOTAL_LABEL')}
            onPress={openSummary}
            money={cartWithUpgrades.getAmountDue()}
            points={cartWithUpgrades.getTotalShoppingCartPoints()}
            currencyCode={cart.getCartCurrencyCode()}
          />
          <ButtonGeneral
            size="big"
            requireInternet
            disabled={selection.count === 0}
            isLoading={isSaving}
            onPress={confirmAndContinue}
          >
            {t(`${TEXT_PREFIX}_CONTINUE_CTA`)}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <View style={styles.title}>
        <Text variant="title" level={1} center>
          {t(`${TEXT_PREFIX}_TITLE`)}
        </Text>
      </View>
      <View style={styles.counts}>
        <Text tone="secondary">
          {t(`${TEXT_PREFIX}_SEGMENTS_COUNT`, { segments: flights.length })}
        </Text>
        <View style={styles.passengers}>
          <Icon name="USER" color="ALTIVA_UPGRADE" size={16} lineHeight={20} />
          <Text tone="secondary">
            {t(`${TEXT_PREFIX}_PASSENGERS_COUNT`, { passengers: selection.travelerCount })}
          </Text>
        </View>
      </View>
      {flights.map((segmentCode) => {
        const offer = offers.find((upgradeOffer) => upgradeOffer.segmentCode === segmentCode);
        return (
          <UpgradeFlightOption
            key={segmentCode}
            {...{ pnr, segmentCode, offer }}
            isSelected={offer !== undefined && selection.isSelected(offer)}
            unavailableReason={offer ? undefined : getUnavailableReason(segmentCode)}
            isCompact
            onPress={() => offer && selection.toggle(offer)}
          />
        );
      })}
    </Page>
  );
};

const ManageBookingUpgradeSelection = (props: Props) => {
  const { cart } = useManageBookingCart(props.pnrCode);
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, props.pnrCode));
  return cart && pnr ? <Flights {...props} cart={cart} pnr={pnr} /> : <UpgradeUnavailable />;
};

ManageBookingUpgradeSelection.navigatorOptions = createTopBar({
  title: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_PAGE_TITLE',
  showClose: true,
});

export default ManageBookingUpgradeSelection;

const styles = StyleSheet.create({
  title: { margin: -16, marginBottom: 0, padding: 12, backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  passengers: { flexDirection: 'row', gap: 6 },
  counts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
});
