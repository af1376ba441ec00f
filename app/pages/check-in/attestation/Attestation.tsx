import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Card } from '#/components/layout/card';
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
import { closeNavigationButton } from '#/config/tabs';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { RootState } from '#/store/asyncActions';

import { keepAccepted } from './declarations';
import { PassengerDeclarationRow } from './PassengerDeclarationRow';
import { submitDeclarations } from './submitDeclarations';
import { useDeclarations } from './useDeclarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION: LegStepProps;
  }
}

interface PrivacyProps {
  isAccepted: boolean;
  onPress: () => void;
}

const Privacy = ({ isAccepted, onPress }: PrivacyProps) => {
  const t = useTexts();
  const text = t('NATIVE_ATTESTATION_PRIVACY_ACCEPT');
  const read = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PRIVACY_DECLARATION_DETAIL,
      title: t('NATIVE_ATTESTATION_PRIVACY_DECLARATION_PAGE_TITLE'),
      navigatorButtons: { rightButtons: [closeNavigationButton] },
      passProps: { description: t('NATIVE_ATTESTATION_PRIVACY_TEXT') },
    });
  return (
    <View style={styles.privacy}>
      <VisualChecked accessibilityLabel={text} checked={isAccepted} onPress={onPress} />
      <Text aria-hidden onPress={onPress} suppressHighlighting style={styles.words}>
        {text}
      </Text>
      <Link underline onPress={read}>
        {t('NATIVE_PASSENGER_DETAILS_READ_MORE')}
      </Link>
    </View>
  );
};

interface SignatoryProps {
  name: string;
  onChange?: () => unknown;
}

const Signatory = ({ name, onChange }: SignatoryProps) => {
  const t = useTexts();
  const label = t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_SELECTION_SIGNATORY_PASSENGER_LABEL');
  const change = t('NATIVE_ATTESTATION_DECLARATION_LABEL');
  return (
    <View style={styles.signatory}>
      <Text tone="quiet">{`${label}: ${name}`}</Text>
      {onChange && (
        <Link accessibilityLabel={`${change}, ${label}`} onPress={onChange}>
          {change}
        </Link>
      )}
    </View>
  );
};

const Content = ({ step, trip }: { step: StepControl; trip: StepTrip }) => {
  const t = useTexts();
  const { cart, leg, pnr } = trip;
  const declared = useDeclarations(cart, `${pnr.pnrCode}/${leg.legCode}`);
  const { signatory, rows, declarations, isComplete, isSent, askNext, askWhoSigns } = declared;
  const [hasAccepted, setAccepted] = useState(false);
  const submission = { declarations, pnrCode: pnr.pnrCode, leg };
  // Who has sent them before the app was closed signs no second time.
  const codes = useLoad('codes', (dispatch) =>
    isSent ? dispatch(submitDeclarations({ ...submission, isSent })) : Promise.resolve(false),
  );
  const hasCodes = useSelector(({ attestation }: RootState) => attestation.declarations.length > 0);
  const mustSign = isComplete && !(isSent && hasCodes);
  const goOn = () => step.saveAndGoOn(keepAccepted(cart, declarations));

  const sign = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SUBMIT_OVERLAY,
      passProps: {
        declarations,
        pnrCode: pnr.pnrCode,
        legUIModel: leg,
        onComplete: () => void goOn(),
      },
    });
  return (
    <Step
      step={step}
      isLoading={isSent && !hasCodes && codes.isLoading}
      title={t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE')}
      footer={
        <StepFooter
          button={{
            text: t(
              mustSign ? 'NATIVE_ATTESTATION_SUBMIT_OVERLAY_TITLE' : 'NATIVE_BUTTON_CONTINUE',
            ),
            isDisabled: !declared.canSign || (mustSign && !hasAccepted),
            onPress: () => {
              if (!isComplete) return askNext();
              return mustSign ? sign() : goOn();
            },
          }}
        >
          {mustSign && (
            <Privacy isAccepted={hasAccepted} onPress={() => setAccepted(!hasAccepted)} />
          )}
        </StepFooter>
      }
    >
      <Text tone="quiet">{t('NATIVE_ATTESTATION_INTRODUCTION')}</Text>
      {!declared.canSign && <Notice kind="warning">{t('NATIVE_ATTESTATION_NEEDS_ADULT')}</Notice>}
      <Card paddingVertical={4} paddingHorizontal={16}>
        {rows.map(({ passenger, declaration }) => (
          <PassengerDeclarationRow
            key={passenger.id}
            {...{ passenger, declaration }}
            onChange={() => declaration && declared.change(declaration)}
          />
        ))}
      </Card>
      {signatory && (
        <Signatory name={signatory.passenger.getTravelerName()} onChange={askWhoSigns} />
      )}
    </Step>
  );
};

/** One adult declares for everybody what the United States want to know about their health. */
const Attestation = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION'>) => {
  const step = useStep(props, {
    name: 'attestation',
    event: null,
    selectsPassengers: true,
  });
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content step={step} trip={trip} />}
    </StepOf>
  );
};

Attestation.navigatorButtons = stepBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN' });

export default Attestation;

const styles = StyleSheet.create({
  privacy: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  signatory: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  words: { flex: 1 },
});
