import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { Touchable } from '#/components/controls/touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Card } from '#/components/layout/card';
import { Step, type StepControl, StepFooter, type StepTrip, useStep } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { sumAmounts } from '#/models/base/money';
import { parseSegmentCode } from '#/models/trips/segmentCode';
import { getLegalPage } from '#/services/website/legalPage';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { Benefits } from './Benefits';
import { cabinOf } from './cabins';
import { giveUpUpgrade } from './giveUpUpgrade';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_CONFIRMATION: StepProps;
  }
}

const Content = ({ step, cart, leg }: StepTrip & { step: StepControl }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const offers = cart.getUpsellOffers();
  const [left, setLeft] = useState<readonly string[]>([]);
  const isChosen = (segmentCode?: string | null) => !left.includes(segmentCode ?? '');
  const cabin = cabinOf(leg);

  // Whoever closes the upgrade without paying it must not find it in the check-in's total.
  const leave = useEffectEvent(() => dispatch(giveUpUpgrade(step.props)));
  useEffect(() => () => leave(), []);

  const toggle = (code: string) =>
    setLeft(left.includes(code) ? left.filter((one) => one !== code) : [...left, code]);
  const chosen = offers.filter(({ segmentCode }) => isChosen(segmentCode));
  const travelers = cart.travelerInfo.size;
  const total = sumAmounts(chosen.map(({ currency }) => (currency?.total ?? 0) * travelers));

  const goOn = () =>
    step.saveAndGoOn(
      offers.reduce(
        (next, offer) =>
          isChosen(offer.segmentCode)
            ? next.addCabinUpgradeForAllPassengers(offer)
            : next.removeCabinUpgradeForAllPassengers(offer),
        cart,
      ),
    );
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
          priceTitle={`${t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_TOTAL')} · ${t('NATIVE_UPGRADE_TOTAL_TRAVELERS', { travelers })}`}
          price={{ money: total }}
          button={{
            text: t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_BUTTON'),
            isDisabled: chosen.length === 0,
            onPress: goOn,
          }}
        />
      }
    >
      <Text variant="heading" level={2}>
        {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SELECT')}
      </Text>
      {offers.map(({ segmentCode, currency, seatsRemaining }) => {
        const { departure = '', arrival = '' } = parseSegmentCode(segmentCode ?? '') ?? {};
        const isOn = isChosen(segmentCode);
        return (
          <Touchable
            key={segmentCode}
            role="checkbox"
            aria-checked={isOn}
            onPress={() => toggle(segmentCode ?? '')}
            style={[styles.flight, isOn && styles.chosen]}
          >
            <View aria-hidden pointerEvents="none">
              <VisualChecked checked={isOn} />
            </View>
            <View style={styles.words}>
              <Text variant="strong">
                {`${airports.getAirportCityByCode(departure)} → ${airports.getAirportCityByCode(arrival)}`}
              </Text>
              <Text variant="caption" tone="quiet">
                {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SEATS_REMAINING', {
                  seats: seatsRemaining ?? 0,
                })}
              </Text>
            </View>
            <View style={styles.price}>
              <Text variant="figure">{MessageFormat.formatCurrency(currency?.total)}</Text>
              <Text variant="caption" tone="quiet">
                {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_PER_PAX')}
              </Text>
            </View>
          </Touchable>
        );
      })}
      <Card padding={16}>
        <Benefits cabin={cabin} />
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

const styles = StyleSheet.create({
  flight: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
  },
  chosen: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  words: { flex: 1, gap: 2 },
  price: { alignItems: 'flex-end' },
  terms: { alignSelf: 'center', minHeight: 44 },
});
