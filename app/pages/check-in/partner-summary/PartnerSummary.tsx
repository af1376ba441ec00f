import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import { usePayment } from '#/components/payment';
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
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { colors } from '#/config/theme';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveAncillaryDescriptions } from '#/store/api/contentActions';
import type { RootState } from '#/store/asyncActions';
import { createPayableCart } from '#/store/payment/createPayableCart';
import { useConfig } from '#/store/storeHooks';

import { TravelerSummary } from './TravelerSummary';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY: LegStepProps;
  }
}

const Content = ({ step, cart, pnr, leg }: StepTrip & { step: StepControl }) => {
  const t = useTranslations();
  const { language } = useConfig();
  // If the response arrives after the user has gone back a step, the check-in is already complete,
  // and must not be sent again.
  const isDone = useSelector(
    ({ confirmation }: RootState) => confirmation.confirmationModel?.cart.id === cart.id,
  );
  const descriptionsLoad = useLoad(language, async (load) => {
    await load(retrieveAncillaryDescriptions(OPERATION_TYPES.SKYTEAM_CHECKIN, language, ''));
    return true;
  });

  const payment = usePayment(createPayableCart({ cart, pnrUIModel: pnr }));
  const continueToNextStep = useEffectEvent(() => step.next());
  useEffect(() => {
    if (isDone) continueToNextStep();
  }, [isDone]);

  return (
    <Step
      step={step}
      checkInStep={2}
      load={descriptionsLoad}
      title={t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_SEATS_TITLE')}
      footer={
        <>
          <StepFooter
            button={{
              text: t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_CONTINUE'),
              onPress: () => (isDone ? step.next() : payment.pay()),
            }}
          />
          <Text variant="caption" tone="secondary" center style={styles.terms}>
            {t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_CONTINUE_TERMS')}
          </Text>
        </>
      }
    >
      {cart.getTravelerArray().map((_, index) => {
        const traveler = cart.travelerInfo.get(index);
        return (
          traveler && (
            <TravelerSummary
              key={traveler.id}
              traveler={traveler}
              segmentCode={leg.segments[0]?.segmentCode ?? ''}
              allowance={cart.getNumberFreeBagsAllowedForTripPerLegPerTraveler(index, leg.legCode)}
            />
          )
        );
      })}
      {payment.notices}
    </Step>
  );
};

const PartnerSummary = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY'>) => {
  const step = useStep(props, {
    name: 'Sky Team Summary',
    event: null,
    closesAllModals: true,
  });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepGuard>
  );
};

PartnerSummary.navigatorButtons = createStepTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE',
});

export default PartnerSummary;

const styles = StyleSheet.create({
  terms: { paddingHorizontal: 16, paddingBottom: 12, backgroundColor: colors.WHITE },
});
