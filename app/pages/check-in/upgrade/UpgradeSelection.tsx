import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { Notice } from '#/components/page/Notice';
import { useLoad } from '#/components/page/useLoad';
import {
  Step,
  createStepTopBar,
  type StepControl,
  StepFooter,
  StepGuard,
  type StepTrip,
  useStep,
} from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getStepCart, setStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';
import { isBagDropClosed } from '#/models/trips/legMoments';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getLegalPage } from '#/services/website/legalPage';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { getFlightPremiumCabin, getHighestCabin } from './cabins';
import { SelectedCabinBenefits } from './SelectedCabinBenefits';
import { UpgradeFlightOption } from './UpgradeFlightOption';
import { UpgradeOfferHeader } from './UpgradeOfferHeader';
import { openCheckInCart } from '../shared/checkInCart';
import { confirmPaidSeatLoss } from '../shared/confirmPaidSeatLoss';
import { getAvailableUpgrades } from '../shared/availableUpgrades';
import { trackUpgradeSelection } from './trackUpgradeSelection';
import { SoldOut } from './SoldOut';
import { useUpgradeSelection } from './useUpgradeSelection';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_CONFIRMATION: LegStepProps;
  }
}

interface Props extends StepTrip {
  step: StepControl;
  checkInCart: CartPNR;
}

const TITLES = {
  ALTIVA: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE',
  ALTIVA_LIGHT: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_ALTIVA_LIGHT',
  ALTIVA_ONE: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_ALTIVA_ONE',
} as const satisfies Record<PremiumCabin, TranslationKey>;

const Content = ({ step, cart, pnr, leg, checkInCart }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const market = useConfig();
  const offers = getAvailableUpgrades(cart, pnr);
  const selection = useUpgradeSelection(cart, offers);

  // When the user closes the upgrade without paying, the check-in gets its own cart back, so that
  // its total does not include the upgrade. The cart of the upgrade may have expired and been
  // replaced, so its id is not enough to recognize it. After a payment, the check-in already has a
  // new cart.
  const store = useStore<RootState>();
  const [upgradeCartId] = useState(cart.id);
  const restoreCheckInCart = useEffectEvent(() => {
    const currentCart = getStepCart(store.getState(), step.props);
    const isUnpaid = currentCart && currentCart.getUnpaidCabinUpgradeAncillaries().length > 0;
    if (isUnpaid || currentCart?.id === upgradeCartId)
      dispatch(setStepCart({ ...step.props, cart: checkInCart }));
  });
  useEffect(() => () => restoreCheckInCart(), []);

  const openTerms = () =>
    NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_PAGETITLE_SUBMENU_TERMS_CONDITIONS'),
      passProps: { uri: getLegalPage(market) },
    });

  const saveAndContinue = async () => {
    const saved = await step.save(selection.applyTo(cart));
    if (!saved || Navigation.getTopScreenId() !== step.props.componentId) return;
    // If another device has bought the upgrade in the meantime, the screen now says so.
    if (!getAvailableUpgrades(saved, pnr).some(selection.isSelected)) return;
    trackUpgradeSelection(dispatch, cart, selection.selectedOffers);
    step.next();
  };

  if (offers.length === 0) {
    return (
      <Step step={step} scrollable={false}>
        <SoldOut cart={cart} />
      </Step>
    );
  }
  const { segmentCodes } = selection;
  const cabin = getHighestCabin(segmentCodes.map((code) => getFlightPremiumCabin(pnr, code)));
  return (
    <Step
      step={step}
      footer={
        <StepFooter
          priceTitle={`${t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TOTAL')} · ${t('NATIVE_UPGRADE_TOTAL_TRAVELERS', { travelers: selection.travelerCount })}`}
          price={{ money: selection.total }}
          button={{
            text: t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON'),
            isDisabled: selection.count === 0,
            onPress: () => confirmPaidSeatLoss({ cart, segmentCodes, onConfirm: saveAndContinue }),
          }}
        />
      }
    >
      <UpgradeOfferHeader cabin={cabin} title={t(TITLES[cabin])} />
      <SelectedCabinBenefits cabin={cabin} />
      {isBagDropClosed(leg) && <Notice>{t('NATIVE_BAGGAGE_COUNTER_CLOSED')}</Notice>}
      <Text variant="title" level={2}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT')}
      </Text>
      {offers.map((offer) => (
        <UpgradeFlightOption
          key={offer.segmentCode}
          pnr={pnr}
          segmentCode={offer.segmentCode ?? ''}
          offer={offer}
          isSelected={selection.isSelected(offer)}
          onPress={() => selection.toggle(offer)}
        />
      ))}
      {selection.travelerCount > 1 && <Notice>{t('NATIVE_UPGRADE_FOR_ALL_TRAVELERS')}</Notice>}
      <Link underline onPress={openTerms} containerStyles={styles.terms}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TERMS_APPLY')}
      </Link>
    </Step>
  );
};

const UpgradeSelection = (props: StepPropsOf<'UPGRADE_CONFIRMATION'>) => {
  const step = useStep(props, {
    name: 'upgradeConfirmation',
    event: null,
    isPristine: true,
  });
  const { pnrCode, legCode } = props;
  // The upgrade opens a cart of its own, which replaces that of the current check-in.
  const [checkInCart] = useState(step.trip?.cart);
  const opening = useLoad(`${pnrCode} ${legCode}`, (dispatch) => dispatch(openCheckInCart(props)));
  const { data: upgradeCart } = opening;
  if (!upgradeCart) return <Step step={step} load={opening} />;
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content step={step} {...trip} checkInCart={checkInCart ?? upgradeCart} />}
    </StepGuard>
  );
};

UpgradeSelection.navigatorButtons = createStepTopBar({ title: 'NATIVE_HOME_UPGRADE' });

export default UpgradeSelection;

const styles = StyleSheet.create({
  terms: { alignSelf: 'center', minHeight: 44 },
});
