import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { VisualChecked } from '#/components/form/VisualChecked';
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
import { colors } from '#/config/theme';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getDeclaredFlightKey } from '#/reducers/attestation';
import type { RootState } from '#/store/asyncActions';

import { selectAcceptedTravelers } from './declarations';
import { type DeclarationRow, DeclarationSection } from './DeclarationSection';
import { AttestationIntroduction } from './AttestationIntroduction';
import { submitDeclarations } from './submitDeclarations';
import { useDeclarations } from './useDeclarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION: LegStepProps;
  }
}

interface PrivacyCheckboxProps {
  isAccepted: boolean;
  onPress: () => void;
}

const PrivacyCheckbox = ({ isAccepted, onPress }: PrivacyCheckboxProps) => {
  const t = useTranslations();
  const text = t('NATIVE_ATTESTATION_PRIVACY_ACCEPT');
  const openPrivacyText = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PRIVACY_DECLARATION_DETAIL,
      title: t('NATIVE_ATTESTATION_PRIVACY_DECLARATION_PAGE_TITLE'),
      titleStyle: { color: colors.BLACK },
      topBarColor: colors.GREY_LIGHTER,
      modalPresentationStyle: 'pageSheet',
      navigatorButtons: {
        rightButtons: [
          { id: 'cross', text: t('NATIVE_BUTTON_CLOSE'), color: colors.QV_LIGHT_BLUE_ALT },
        ],
      },
      passProps: { description: t('NATIVE_ATTESTATION_PRIVACY_TEXT') },
    });
  return (
    <View style={styles.privacy}>
      <VisualChecked accessibilityLabel={text} checked={isAccepted} onPress={onPress} />
      <Text aria-hidden onPress={onPress} suppressHighlighting style={styles.text}>
        {text}
      </Text>
      <Link underline onPress={openPrivacyText}>
        {t('NATIVE_PASSENGER_DETAILS_READ_MORE')}
      </Link>
    </View>
  );
};

type Declarations = ReturnType<typeof useDeclarations>;

const DeclarationSections = ({
  passengerDeclarations,
}: {
  passengerDeclarations: Declarations;
}) => {
  const t = useTranslations();
  const { signatory, rows, editDeclaration, openSignatorySelection } = passengerDeclarations;
  const isSignatory = ({ passenger }: DeclarationRow) => passenger.id === signatory?.passenger.id;
  const others = rows.filter((row) => !isSignatory(row));
  return (
    <>
      {signatory && (
        <DeclarationSection
          title={t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_SELECTION_SIGNATORY_PASSENGER_LABEL')}
          subtitle={t('NATIVE_ATTESTATION_SIGNATORY_ABOUT')}
          rows={rows.filter(isSignatory)}
          onChange={editDeclaration}
        />
      )}
      {signatory && openSignatorySelection && (
        <Link containerStyles={styles.other} onPress={openSignatorySelection}>
          {t('NATIVE_ATTESTATION_OTHER_SIGNATORY')}
        </Link>
      )}
      {others.length > 0 && (
        <DeclarationSection
          title={t(signatory ? 'NATIVE_ATTESTATION_OTHERS' : 'NATIVE_COMP_ITINERARYSTATUS_STEP1')}
          subtitle={t(
            signatory ? 'NATIVE_ATTESTATION_OTHERS_ABOUT' : 'NATIVE_ATTESTATION_NOBODY_SIGNS',
          )}
          rows={others}
          onChange={editDeclaration}
        />
      )}
    </>
  );
};

const Content = ({ step, trip }: { step: StepControl; trip: StepTrip }) => {
  const t = useTranslations();
  const { cart, leg, pnr } = trip;
  const passengerDeclarations = useDeclarations(
    cart,
    getDeclaredFlightKey(pnr.pnrCode, leg.legCode),
  );
  const { declarations, isComplete, isSent, openNextForm } = passengerDeclarations;
  const [hasAccepted, setHasAccepted] = useState(false);
  const submission = { declarations, pnrCode: pnr.pnrCode, leg };
  // A user who has sent the declarations before the app was closed must not sign them again.
  const codes = useLoad('codes', (dispatch) =>
    isSent ? dispatch(submitDeclarations({ ...submission, isSent })) : Promise.resolve(false),
  );
  const hasCodes = useSelector(({ attestation }: RootState) => attestation.declarations.length > 0);
  const mustSign = isComplete && !(isSent && hasCodes);
  const continueCheckIn = () => step.saveAndContinue(selectAcceptedTravelers(cart, declarations));

  const openSubmitSheet = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SUBMIT_OVERLAY,
      passProps: {
        declarations,
        pnrCode: pnr.pnrCode,
        legUIModel: leg,
        onComplete: () => void continueCheckIn(),
      },
    });
  return (
    <Step
      step={step}
      isLoading={isSent && !hasCodes && codes.isLoading}
      footer={
        <StepFooter
          button={{
            text: t(
              mustSign ? 'NATIVE_ATTESTATION_SUBMIT_OVERLAY_TITLE' : 'NATIVE_BUTTON_CONTINUE',
            ),
            isDisabled: !passengerDeclarations.canSign || (mustSign && !hasAccepted),
            onPress: () => {
              if (!isComplete) return openNextForm();
              return mustSign ? openSubmitSheet() : continueCheckIn();
            },
          }}
        >
          {mustSign && (
            <PrivacyCheckbox
              isAccepted={hasAccepted}
              onPress={() => setHasAccepted(!hasAccepted)}
            />
          )}
        </StepFooter>
      }
    >
      <AttestationIntroduction />
      {!passengerDeclarations.canSign && (
        <Notice kind="warning">{t('NATIVE_ATTESTATION_NEEDS_ADULT')}</Notice>
      )}
      <DeclarationSections passengerDeclarations={passengerDeclarations} />
    </Step>
  );
};

const Attestation = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION'>) => {
  const step = useStep(props, {
    name: 'attestation',
    event: null,
    selectsPassengers: true,
  });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content step={step} trip={trip} />}
    </StepGuard>
  );
};

Attestation.navigatorButtons = createStepTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN' });

export default Attestation;

const styles = StyleSheet.create({
  privacy: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  other: { alignSelf: 'flex-start', minHeight: 44 },
  text: { flex: 1 },
});
