import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { OverlayWarning } from '#/components/overlays/overlay-warning';
import {
  Step,
  StepFooter,
  type StepControl,
  type StepTrip,
  useStep,
  StepOf,
} from '#/components/step';
import { useTexts } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { PASSENGERS_FREQUENT_FLYER_FORM_ID } from '#/models/booking/formIds';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { refreshTrip } from '#/store/trips/tripActions';

import { applyEntries, type Entries, hasChanges } from './entries';
import { PassengerForms } from './PassengerForms';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FREQUENT_FLYER_NUMBER: LegStepProps;
  }
}

const hasWarnings = (cart: { warnings?: unknown }): boolean => {
  const { warnings } = cart as { warnings?: { collection?: readonly unknown[] } | unknown[] };
  const list = Array.isArray(warnings) ? warnings : warnings?.collection;
  return Boolean(list?.length);
};

interface Props {
  step: StepControl;
  trip: StepTrip;
}

const Content = withForm<Props>()((props: Props & InjectedFormProps) => {
  const { step, trip, form, handleSubmit } = props;
  const { cart } = trip;
  const t = useTexts();
  const [isRefused, setRefused] = useState(false);
  const values = useSelector((state: RootState) => state.form[form]?.values);
  const entries = (values ?? {}) as Entries;
  const save = async () => {
    if (handleSubmit()) return;
    const saved = await step.save(applyEntries(cart, entries));
    if (!saved) return;
    if (hasWarnings(saved)) setRefused(true);
    else step.leave();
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
        <PassengerForms cart={cart} isManageBooking={step.isManageBooking} />
      </Step>
      <OverlayWarning
        visible={isRefused}
        title={t('NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER')}
        description={t('TRANSACT_CLUB_ALTIVA_VALIDATION_FAILURE')}
        buttonRed={t('NATIVE_MY_TRIPS_REMOVE_TRIP_OK')}
        actionRedButton={() => setRefused(false)}
      />
    </>
  );
});

/** Adds frequent-flyer numbers and wheelchairs to a trip that has none. */
const FrequentFlyerNumber = (props: StepPropsOf<'FREQUENT_FLYER_NUMBER'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const step = useStep(props, {
    name: 'frequentFlyerNumber',
    event: null,
    title: 'NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER',
  });
  const readAnew = useEffectEvent(() => void dispatch(refreshTrip({ pnrCode: props.pnrCode })));
  useEffect(() => () => readAnew(), []);
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content form={PASSENGERS_FREQUENT_FLYER_FORM_ID} step={step} trip={trip} />}
    </StepOf>
  );
};

export default FrequentFlyerNumber;
