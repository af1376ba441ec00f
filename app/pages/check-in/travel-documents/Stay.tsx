import { useEffect, useState } from 'react';

import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { useTravelerForm } from '#/components/form/useTravelerForm';
import { Notice } from '#/components/page/Notice';
import { type StepControl, StepGuard, type StepTrip } from '#/components/step';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { TIMATIC_INFO_FORM_ID } from '#/models/booking/formIds';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import type { TimaticFormValues } from '#/models/cart/timaticUpdates';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import { getReturnDate } from '#/models/trips/itinerary';
import { Navigation } from '#/platform/navigation';
import { flushPendingEdits } from '#/platform/pending-edits';
import { useEffectEvent } from '#/platform/useEffectEvent';

import { applyTravelerValues } from '../shared/applyTravelerValues';
import { useOpenNextScreen } from '../shared/useOpenNextScreen';
import { ALIENS_PASSPORT, getStayValues } from './documentFields';
import { validateStay, StayFields } from './StayFields';
import { TravelerStep } from './TravelerStep';
import { travelerTopBar, useTravelerStep } from './useTravelerStep';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_INFO: LegStepProps;
  }
}

/**
 * Finds out whether the rules of the United States for travel to Cuba apply to the traveler.
 * `isSubjectToCubaRules` is undefined until the user has answered.
 */
const useCubaStatement = (traveler: FormTraveler, isToHavana: boolean) => {
  const t = useTranslations();
  const [isSubjectToCubaRules, setIsSubjectToCubaRules] = useState<boolean | undefined>(
    isToHavana ? undefined : false,
  );

  const openQuestion = () => {
    const saveAnswer = (isSubject: boolean) => (componentId: string) => {
      setIsSubjectToCubaRules(isSubject);
      return NavigationService.dismissModal(componentId);
    };
    void NavigationService.showModal({
      screen: ScreenNames.INFORMATION_SCREEN_CHECKIN,
      title: t('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN'),
      passProps: {
        name: traveler.getTravelerName(),
        onAccept: saveAnswer(true),
        onCancel: saveAnswer(false),
      },
    });
  };
  const askOnce = useEffectEvent(() => {
    if (isSubjectToCubaRules === undefined) openQuestion();
  });
  useEffect(() => askOnce(), []);
  return { isSubjectToCubaRules, ask: openQuestion };
};

interface Props {
  step: StepControl;
  trip: StepTrip;
  traveler: FormTraveler;
}

const StayForm = withForm<Props>({
  destroyOnUnmount: false,
  validate: (values) => validateStay(values),
})((props: Props & InjectedFormProps) => {
  const { step, trip, traveler, form, invalid, handleSubmit } = props;
  const t = useTranslations();
  const openNext = useOpenNextScreen(step);
  const { stayType, returnDate } = getStayValues(traveler, trip.cart.travelerInfo.first());
  const { readValues, markSaved } = useTravelerForm(form, {
    stayType,
    returnDate: returnDate || getReturnDate(trip.pnr, trip.leg),
    residencyCountry: traveler.countryOfResidence,
  });
  const { toHavana } = trip.cart;
  const { isSubjectToCubaRules, ask } = useCubaStatement(traveler, toHavana);
  const [residence] = useState(traveler.countryOfResidence);

  const saveAndContinue = async () => {
    flushPendingEdits();
    const values = readValues<TimaticFormValues>();
    const stayValues: TimaticFormValues = {
      returnDate: values.returnDate,
      residencyCountry: values.residencyCountry,
      ...(!isSubjectToCubaRules && { stayType: values.stayType }),
      ...(!toHavana && { residencyDocumentType: ALIENS_PASSPORT }),
    };
    const saved = await step.save(applyTravelerValues(trip.cart, traveler, stayValues));
    if (!saved) return;
    if (Navigation.isOpen(step.props.componentId)) markSaved();
    openNext(saved, 'stay');
  };

  return (
    <TravelerStep
      step={step}
      traveler={traveler}
      canContinue={isSubjectToCubaRules !== undefined && !invalid}
      onContinue={saveAndContinue}
      onShowMissing={invalid ? handleSubmit : undefined}
    >
      {isSubjectToCubaRules === undefined ? (
        <Notice
          title={t('NATIVE_CKI_MODAL_CUBA_FOOTER_1')}
          action={{ label: t('NATIVE_CKI_MODAL_CUBA_ANSWER'), onPress: ask }}
        />
      ) : (
        <StayFields {...{ toHavana, isSubjectToCubaRules, residence }} />
      )}
    </TravelerStep>
  );
});

const Stay = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_TIMATIC_INFO'>) => {
  const { step, stepData } = useTravelerStep(props);
  return (
    <StepGuard step={step} data={stepData}>
      {({ trip, traveler }) => (
        <StayForm
          form={getCheckInFormId(TIMATIC_INFO_FORM_ID, trip.pnr.pnrCode, traveler)}
          {...{ step, trip, traveler }}
        />
      )}
    </StepGuard>
  );
};

Stay.navigatorButtons = travelerTopBar;

export default Stay;
