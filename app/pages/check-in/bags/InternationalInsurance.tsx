import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { Icon } from '#/components/controls/icon';
import { SelectableOption } from '#/components/form/SelectableGroup';
import { Card } from '#/components/layout/card';
import {
  Step,
  type StepControl,
  StepFooter,
  type StepTrip,
  useStep,
  StepOf,
} from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { ScreenNames } from '#/config/ScreenNames';
import type { GlyphName } from '#/config/theme';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { useFinish } from '../shared/useFinish';
import {
  getInsuranceTotal,
  type InsuranceOffer,
  isInsured as isInsuredIn,
  setInsurance,
} from './travelInsurance';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    INTERNATIONAL_INSURANCE: LegStepProps & { insurer: InsuranceOffer };
  }
}

const BENEFITS = [
  ['INSURANCE_AMBULANCE', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_1'],
  ['INSURANCE_LUGGAGE', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_2'],
  ['INSURANCE_TRIP_CANCEL', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_3'],
  ['INSURANCE_CALL_CENTER', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_4'],
] as const satisfies readonly (readonly [GlyphName, string])[];

const Benefit = ({ icon, text }: { icon: GlyphName; text: string }) => (
  <View style={styles.benefit}>
    <Icon name={icon} color="QV_LIGHT_BLUE" size={20} lineHeight={22} />
    <Text style={styles.words}>{text}</Text>
  </View>
);

interface ContentProps extends StepTrip {
  step: StepControl;
  insurer: InsuranceOffer;
}

const Content = ({ step, insurer, ...trip }: ContentProps) => {
  const { cart } = trip;
  const t = useTexts();
  const { finish, notices } = useFinish(step, trip);
  const isInsured = isInsuredIn(cart);
  const [isWanted, setWanted] = useState<boolean | undefined>(isInsured || undefined);
  const total = getInsuranceTotal(cart, insurer);
  const count = cart.travelerInfo.size;
  const unit = count === 1 ? 'NATIVE_ANCILLARIES_ADD_PAX2' : 'NATIVE_ANCILLARIES_ADD_PAX';
  const people = `${count} ${t(unit)}`;

  const goOn = async () => {
    const isChanged = isWanted !== undefined && isWanted !== isInsured;
    const saved = isChanged ? await step.save(setInsurance(cart, insurer, isWanted)) : cart;
    if (saved) await finish(saved);
  };

  return (
    <Step
      step={step}
      progress={3}
      footer={
        <StepFooter
          priceTitle={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
          price={{ money: isWanted ? total : 0 }}
          button={{
            text: t('NATIVE_BUTTON_CONTINUE'),
            isDisabled: isWanted === undefined,
            onPress: goOn,
          }}
        />
      }
    >
      <Card padding={16} style={styles.card}>
        <Text variant="heading" level={2}>
          {t('NATIVE_BOOKING_TRAVELER_INSURANCE_SUBTITLE')}
        </Text>
        {BENEFITS.map(([icon, key]) => (
          <Benefit key={key} icon={icon} text={t(key)} />
        ))}
        <Text variant="figure">
          {`${MessageFormat.formatCurrency(total)} `}
          <Text variant="caption">{`${cart.getCartCurrencyCode()} · ${people}`}</Text>
        </Text>
        <View
          role="radiogroup"
          aria-label={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
          style={styles.choice}
        >
          <SelectableOption
            title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED')}
            isSelected={isWanted === true}
            onSelectHandler={() => setWanted(true)}
          />
          <SelectableOption
            title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED')}
            isSelected={isWanted === false}
            onSelectHandler={() => setWanted(false)}
          />
        </View>
        <Markdown>{t('NATIVE_BOOKING_TRAVELER_INSURANCE_TERMS_AND_CONDITIONS')}</Markdown>
      </Card>
      {notices}
    </Step>
  );
};

/** Offers between bags and extras to insure everybody on the trip. */
const InternationalInsurance = (props: StepPropsOf<'INTERNATIONAL_INSURANCE'>) => {
  // It belongs to the step of the bags, and the flow goes on from there.
  const { MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: pageName } = ScreenNames;
  const step = useStep(
    { ...props, pageName },
    { name: 'baggage', event: null, title: 'NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE' },
  );
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content {...{ step, ...trip }} insurer={props.insurer} />}
    </StepOf>
  );
};

export default InternationalInsurance;

const styles = StyleSheet.create({
  card: { gap: 12 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  choice: { gap: 8 },
});
