import { useSelector } from 'react-redux';

import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import {
  Step,
  stepBar,
  type StepControl,
  StepFooter,
  StepOf,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getStepCart } from '#/flows/stepCart';
import { PASSENGERS_FREQUENT_FLYER_FORM_ID } from '#/models/booking/formIds';
import type { RootState } from '#/store/asyncActions';

import { useSaveAndLeave } from '../shared/useSaveAndLeave';
import { applyEntries, type Entries, hasChanges } from './entries';
import { PassengerForms } from './PassengerForms';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FREQUENT_FLYER_NUMBER: LegStepProps;
  }
}

interface Props {
  step: StepControl;
  trip: StepTrip;
}

const NO_ENTRIES: Entries = {};
const readEntries = ({ form }: RootState): Entries =>
  (form[PASSENGERS_FREQUENT_FLYER_FORM_ID]?.values as Entries | undefined) ?? NO_ENTRIES;

/** Whether a number is one of its programme's, the airline knows best. */
const isAboutNumber = (error: unknown): boolean =>
  error === 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR' ||
  error === 'TRANSACT_PAX_VALIDATION_FFP_INVALID';

const Content = withForm<Props>({ isWarning: isAboutNumber })((
  props: Props & InjectedFormProps,
) => {
  const { step, trip, handleSubmit } = props;
  const { cart } = trip;
  const t = useTexts();
  const { saveAndLeave, warning } = useSaveAndLeave(step);
  const entries = useSelector(readEntries);
  const save = () => (handleSubmit() ? undefined : saveAndLeave(applyEntries(cart, entries)));
  return (
    <>
      <Step
        step={step}
        scrolls={false}
        footer={
          <StepFooter
            button={{
              text: t('NATIVE_FFPAGE_SAVE'),
              isDisabled: !hasChanges(cart, entries),
              onPress: save,
            }}
          />
        }
      >
        <PassengerForms cart={cart} isManageBooking={step.isManageBooking} />
      </Step>
      {warning}
    </>
  );
});

/** Adds frequent-flyer numbers and wheelchairs to a trip that has none. */
const FrequentFlyerNumber = (props: StepPropsOf<'FREQUENT_FLYER_NUMBER'>) => {
  const isUntouched = useSelector((state: RootState) => {
    const cart = getStepCart(state, props);
    return !cart || !hasChanges(cart, readEntries(state));
  });
  const step = useStep(props, {
    name: 'frequentFlyerNumber',
    isUntouched,
    event: null,
  });
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content form={PASSENGERS_FREQUENT_FLYER_FORM_ID} step={step} trip={trip} />}
    </StepOf>
  );
};

FrequentFlyerNumber.navigatorButtons = stepBar({ title: 'NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER' });

export default FrequentFlyerNumber;
