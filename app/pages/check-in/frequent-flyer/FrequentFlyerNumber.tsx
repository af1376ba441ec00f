import { useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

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
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getMendable, noteFilledHere, PROGRAMME } from '#/store/mendable';

import { useSaveAndLeave } from '../shared/useSaveAndLeave';
import { applyEntries, type Entries, findNewNumbers, hasChanges, toEntries } from './entries';
import { PassengerForms } from './PassengerForms';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FREQUENT_FLYER_NUMBER: LegStepProps;
  }
}

interface Props {
  step: StepControl;
  trip: StepTrip;
  /** The numbers that somebody may have mistyped. */
  mendable: Entries;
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
  const { step, trip, mendable, handleSubmit } = props;
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { cart } = trip;
  const t = useTexts();
  const { saveAndLeave, warning } = useSaveAndLeave(step);
  const entries = useSelector(readEntries);
  const save = () => {
    if (handleSubmit()) return undefined;
    const { pnrCode } = step.props;
    for (const traveler of findNewNumbers(cart, entries)) {
      const others = getMendable(getState(), pnrCode, traveler);
      dispatch(noteFilledHere(pnrCode, traveler, [...others, ...PROGRAMME]));
    }
    return saveAndLeave(applyEntries(cart, entries));
  };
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
        <PassengerForms cart={cart} isManageBooking={step.isManageBooking} mendable={mendable} />
      </Step>
      {warning}
    </>
  );
});

const Numbers = ({ step, trip }: Omit<Props, 'mendable'>) => {
  const store = useStore<RootState>();
  const [mendable] = useState(() => {
    const state = store.getState();
    const { pnrCode } = step.props;
    return toEntries(
      trip.cart.travelerInfo
        .toArray()
        .filter((traveler) =>
          getMendable(state, pnrCode, traveler).includes('frequentFlyerNumber'),
        ),
    );
  });
  const form = PASSENGERS_FREQUENT_FLYER_FORM_ID;
  return <Content {...{ form, step, trip, mendable }} initialValues={mendable} />;
};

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
      {(trip) => <Numbers step={step} trip={trip} />}
    </StepOf>
  );
};

FrequentFlyerNumber.navigatorButtons = stepBar({ title: 'NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER' });

export default FrequentFlyerNumber;
