import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { Link } from '#/components/controls/link';
import { Notice } from '#/components/page/Notice';
import { useLoad } from '#/components/page/useLoad';
import {
  Step,
  stepBar,
  type StepControl,
  StepFooter,
  StepOf,
  type StepTrip,
  useStep,
} from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { FrontCabin } from '#/models/trips/frontCabin';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getLegalPage } from '#/services/website/legalPage';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { cabinOfFlight, nameCabins } from './cabins';
import { ChosenBenefits } from './ChosenBenefits';
import { FlightChoice } from './FlightChoice';
import { OfferHead } from './OfferHead';
import { openUpgradeCart } from './openUpgradeCart';
import { askBeforeMove } from '../shared/askBeforeMove';
import { getOpenOffers } from '../shared/openOffers';
import { reportUpgrade } from './reportUpgrade';
import { SoldOut } from './SoldOut';
import { useFlightChoice } from './useFlightChoice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_CONFIRMATION: LegStepProps;
  }
}

interface Props extends StepTrip {
  step: StepControl;
  /** The cart of the check-in below. */
  below: CartPNR;
}

const TITLES = {
  ALTIVA: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE',
  ALTIVA_LIGHT: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_ALTIVA_LIGHT',
  ALTIVA_ONE: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_ALTIVA_ONE',
} as const satisfies Record<FrontCabin, TranslationKey>;

/** Once people board, nobody can hand over the bags that come with the cabin. */
const isCounterClosed = ({ checkinStatus }: BookedLegUIModel): boolean =>
  checkinStatus === LEG_CHECKIN_STATUS.BOARDING || checkinStatus === LEG_CHECKIN_STATUS.FINAL;

const Content = ({ step, cart, pnr, leg, below }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const market = useConfig();
  const offers = getOpenOffers(cart, pnr);
  const choice = useFlightChoice(cart, offers);

  // Whoever closes the upgrade must not find it in the check-in's total, also where its cart had expired and another one
  // holds it now. Once it is paid, the check-in has a cart that knows of it.
  const store = useStore<RootState>();
  const [ownId] = useState(cart.id);
  const leave = useEffectEvent(() => {
    const held = getStepCart(store.getState(), step.props);
    const isUnpaid = held && held.getUnpaidCabinUpgradeAncillaries().length > 0;
    if (isUnpaid || held?.id === ownId) step.keep(below);
  });
  useEffect(() => () => leave(), []);

  const openTerms = () =>
    NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_PAGETITLE_SUBMENU_TERMS_CONDITIONS'),
      passProps: { uri: getLegalPage(market) },
    });

  const goOn = async () => {
    const saved = await step.save(choice.applyTo(cart));
    if (!saved || Navigation.getTopScreenId() !== step.props.componentId) return;
    // Where another phone has bought it meanwhile, the page now says so.
    if (!getOpenOffers(saved, pnr).some(choice.isChosen)) return;
    reportUpgrade(dispatch, cart, choice.chosen);
    step.next();
  };

  if (offers.length === 0) {
    return (
      <Step step={step} scrolls={false}>
        <SoldOut cart={cart} />
      </Step>
    );
  }
  const { flights } = choice;
  const cabin = nameCabins(flights.map((flight) => cabinOfFlight(pnr, flight)));
  return (
    <Step
      step={step}
      footer={
        <StepFooter
          priceTitle={`${t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TOTAL')} · ${t('NATIVE_UPGRADE_TOTAL_TRAVELERS', { travelers: choice.travelers })}`}
          price={{ money: choice.total }}
          button={{
            text: t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON'),
            isDisabled: choice.count === 0,
            onPress: () => askBeforeMove({ cart, flights, onYes: goOn }),
          }}
        />
      }
    >
      <OfferHead cabin={cabin} title={t(TITLES[cabin])} />
      <ChosenBenefits cabin={cabin} />
      {isCounterClosed(leg) && <Notice>{t('NATIVE_BAGGAGE_COUNTER_CLOSED')}</Notice>}
      <Text variant="title" level={2}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT')}
      </Text>
      {offers.map((offer) => (
        <FlightChoice
          key={offer.segmentCode}
          pnr={pnr}
          segmentCode={offer.segmentCode ?? ''}
          offer={offer}
          isChosen={choice.isChosen(offer)}
          onPress={() => choice.toggle(offer)}
        />
      ))}
      <Link underline onPress={openTerms} containerStyles={styles.terms}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TERMS_APPLY')}
      </Link>
    </Step>
  );
};

/** Lets travellers choose on which flights of a leg they sit at the front. */
const UpgradeChoice = (props: StepPropsOf<'UPGRADE_CONFIRMATION'>) => {
  const step = useStep(props, {
    name: 'upgradeConfirmation',
    event: null,
    // Ticks are set anew in a moment: the cross asks nothing.
    isUntouched: true,
  });
  const { pnrCode, legCode } = props;
  const opening = useLoad(`${pnrCode} ${legCode}`, (dispatch) => dispatch(openUpgradeCart(props)));
  const below = opening.data;
  if (!below) return <Step step={step} load={opening} />;
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content step={step} {...trip} below={below} />}
    </StepOf>
  );
};

UpgradeChoice.navigatorButtons = stepBar({ title: 'NATIVE_HOME_UPGRADE' });

export default UpgradeChoice;

const styles = StyleSheet.create({
  terms: { alignSelf: 'center', minHeight: 44 },
});
