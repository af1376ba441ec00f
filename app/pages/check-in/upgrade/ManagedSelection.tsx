import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow, useManagedCart } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { PropsOf } from '#/config/ScreenProps';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isOpenForUpgrades } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { FlightChoice } from './FlightChoice';
import { giveUpUpgrade } from './giveUpUpgrade';
import { GoneUpgrade } from './GoneUpgrade';
import { managedCartOf } from './managedCart';
import { askBeforeMove } from '../shared/askBeforeMove';
import { getOpenOffers } from '../shared/openOffers';
import { reportUpgrade } from './reportUpgrade';
import { UpgradeSteps } from './UpgradeSteps';
import { useFlightChoice } from './useFlightChoice';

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

const TEXT = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION';

const Flights = ({
  cart,
  pnr,
  componentId,
  ...trip
}: Props & { cart: CartPNR; pnr: PNRUIModel }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isSaving = useIsBusy(cart.id);
  const { save } = useManagedCart(trip.pnrCode);
  const offers = getOpenOffers(cart, pnr);
  const choice = useFlightChoice(cart, offers, []);

  // Whoever takes a flight back has the seats and bags again that its cabin took the place of.
  const [opened] = useState(cart);
  const before = opened.id === cart.id ? opened : cart;
  const isTold = offers.every(
    (offer) =>
      choice.isChosen(offer) ===
      cart.travelerInfo.some((traveler) => traveler.movesUpFront(offer.segmentCode)),
  );
  // What the cabin brings has gone out of the cart that the airline has heard of, and the person knows.
  const chosen = isTold ? cart : choice.applyTo(before);

  // Whoever closes this without paying must not find the upgrade in what the booking owes, also where the airline is
  // only just hearing of it.
  const store = useStore<RootState>();
  const telling = useRef<Promise<CartPNR | undefined>>(undefined);
  const leave = useEffectEvent(async () => {
    const own = (await telling.current) ?? cart;
    const step = managedCartOf(trip.pnrCode, trip.legCode);
    // Whoever has begun anew meanwhile keeps what they choose there.
    if (getStepCart(store.getState(), step)?.id !== own.id) return;
    dispatch(giveUpUpgrade({ ...step, before }));
  });
  useEffect(() => () => void leave(), []);

  const flights = pnr
    .getAllLegs()
    .filter(isOpenForUpgrades)
    .flatMap(({ segments }) => segments.filter((segment) => !segment.isTJXSegment()))
    .flatMap(({ segmentCode }) => segmentCode ?? []);
  const whyClosed = (segmentCode: string) =>
    cart.countBehind(segmentCode) === 0 ? 'isBought' : 'isFull';
  // The airline hears of each tick at once: the total and the flights that are left are its answer. Who ticks on
  // meanwhile is heard after that.
  const told = useRef(choice.codes);
  const tell = useEffectEvent(async () => {
    const [former, { codes }] = [told.current, choice];
    if (codes === former) return;
    told.current = codes;
    telling.current = save(chosen);
    if (await telling.current) return;
    told.current = former;
    choice.setCodes(former);
  });
  useEffect(() => {
    if (!isSaving) void tell();
  }, [choice.codes, isSaving]);
  const showSummary = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART,
      modalPresentationStyle: 'pageSheet',
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: { pnrCode: trip.pnrCode },
    });

  const goOn = async () => {
    const saving = save(chosen);
    // A press while the airline is still hearing of a tick answers at once.
    telling.current = Promise.all([telling.current, saving]).then(
      ([former, last]) => last ?? former,
    );
    const saved = await saving;
    // Whoever has closed it meanwhile wants none.
    if (!saved || Navigation.getTopScreenId() !== componentId) return;
    // Another phone has bought it meanwhile, which the flights now say.
    if (!getOpenOffers(saved, pnr).some(choice.isChosen)) return;
    reportUpgrade(dispatch, cart, choice.chosen);
    await NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_PAYMENT,
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: trip,
    });
  };

  const ask = () => askBeforeMove({ cart: before, flights: choice.flights, onYes: goOn });

  return (
    <Page
      header={<UpgradeSteps step={1} />}
      footer={
        <PageFooter>
          <PriceRow
            isSum
            title={t('NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART_TOTAL_LABEL')}
            onPress={showSummary}
            money={chosen.getAmountDue()}
            points={chosen.getTotalShoppingCartPoints()}
            currencyCode={cart.getCartCurrencyCode()}
          />
          <ButtonGeneral
            size="big"
            requireInternet
            disabled={choice.count === 0}
            isLoading={isSaving}
            onPress={ask}
          >
            {t(`${TEXT}_CONTINUE_CTA`)}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <Text variant="heading" level={1}>
        {t(`${TEXT}_TITLE`)}
      </Text>
      <View style={styles.counts}>
        <Text tone="quiet">{t(`${TEXT}_SEGMENTS_COUNT`, { segments: flights.length })}</Text>
        <Text tone="quiet">{t(`${TEXT}_PASSENGERS_COUNT`, { passengers: choice.travelers })}</Text>
      </View>
      {flights.map((segmentCode) => {
        const offer = offers.find((one) => one.segmentCode === segmentCode);
        return (
          <FlightChoice
            key={segmentCode}
            {...{ pnr, segmentCode, offer }}
            isChosen={offer !== undefined && choice.isChosen(offer)}
            closed={offer ? undefined : whyClosed(segmentCode)}
            isShort
            onPress={() => offer && choice.toggle(offer)}
          />
        );
      })}
    </Page>
  );
};

/** Lets whoever manages a booking choose the flights on which everybody sits at the front. */
const ManagedSelection = (props: Props) => {
  const { cart } = useManagedCart(props.pnrCode);
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, props.pnrCode));
  return cart && pnr ? <Flights {...props} cart={cart} pnr={pnr} /> : <GoneUpgrade />;
};

ManagedSelection.navigatorOptions = screenBar({
  title: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_PAGE_TITLE',
  hasCross: true,
});

export default ManagedSelection;

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
});
