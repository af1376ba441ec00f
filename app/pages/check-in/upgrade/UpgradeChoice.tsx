import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { Link } from '#/components/controls/link';
import { Card } from '#/components/layout/card';
import { Step, type StepControl, StepFooter, type StepTrip, useStep } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getLegalPage } from '#/services/website/legalPage';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { Benefits } from './Benefits';
import { cabinOf } from './cabins';
import { FlightChoice } from './FlightChoice';
import { giveUpUpgrade } from './giveUpUpgrade';
import { getOpenOffers } from '../shared/openOffers';
import { useFlightChoice } from './useFlightChoice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_CONFIRMATION: StepProps;
  }
}

const Content = ({ step, cart, leg, pnr }: StepTrip & { step: StepControl }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const offers = getOpenOffers(cart, pnr);
  const choice = useFlightChoice(cart, offers);

  // Whoever closes the upgrade without paying it must not find it in the check-in's total.
  const leave = useEffectEvent(() => dispatch(giveUpUpgrade(step.props)));
  useEffect(() => () => leave(), []);

  const openTerms = () =>
    NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_PAGETITLE_SUBMENU_TERMS_CONDITIONS'),
      passProps: { uri: getLegalPage(language, storefront) },
    });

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
            onPress: () => step.saveAndGoOn(choice.apply()),
          }}
        />
      }
    >
      <Text variant="heading" level={2}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT')}
      </Text>
      {offers.map((offer) => (
        <FlightChoice
          key={offer.segmentCode}
          offer={offer}
          isChosen={choice.isChosen(offer)}
          onPress={() => choice.toggle(offer)}
        />
      ))}
      <Card padding={16}>
        <Benefits cabin={cabinOf(leg)} />
      </Card>
      <Link underline onPress={openTerms} containerStyles={styles.terms}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TERMS_APPLY')}
      </Link>
    </Step>
  );
};

/** Lets travellers choose on which flights of a leg they sit at the front. */
const UpgradeChoice = (props: StepPropsOf<'UPGRADE_CONFIRMATION'>) => {
  const step = useStep(props, {
    name: 'extras',
    event: null,
    title: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE',
  });
  return step.trip ? <Content step={step} {...step.trip} /> : <Step step={step} isLoading />;
};

export default UpgradeChoice;

const styles = StyleSheet.create({ terms: { alignSelf: 'center', minHeight: 44 } });
