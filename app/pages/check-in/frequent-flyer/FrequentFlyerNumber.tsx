import { useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import {
  Step,
  createStepTopBar,
  type StepControl,
  StepFooter,
  StepGuard,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTranslations } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { PASSENGERS_FREQUENT_FLYER_FORM_ID } from '#/models/booking/formIds';
import { listProfileTravelers } from '#/models/booking/profileTravelers';
import { isDirty } from '#/models/forms/formRecord';
import { getForm } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import {
  getEditableFields,
  markFilledOnDevice,
  FREQUENT_FLYER_FIELDS,
} from '#/store/cart/editableFields';
import { getMember } from '#/store/sessionSelectors';

import { useSaveAndLeave } from '../shared/useSaveAndLeave';
import {
  applyEntries,
  type Entries,
  findTravelersWithNewNumber,
  hasChanges,
  toEntries,
} from './entries';
import { PassengerForms } from './PassengerForms';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FREQUENT_FLYER_NUMBER: LegStepProps;
  }
}

interface Props {
  step: StepControl;
  trip: StepTrip;
  editableEntries: Entries;
}

const NO_ENTRIES: Entries = {};
const getEntries = ({ form }: RootState): Entries =>
  (form[PASSENGERS_FREQUENT_FLYER_FORM_ID]?.values as Entries | undefined) ?? NO_ENTRIES;

/**
 * Only the server knows whether a number is valid for its program, so these errors do not prevent
 * saving.
 */
const isNumberWarning = (error: unknown): boolean =>
  error === 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR' ||
  error === 'TRANSACT_PAX_VALIDATION_FFP_INVALID';

const Content = withForm<Props>({ isWarning: isNumberWarning })((
  props: Props & InjectedFormProps,
) => {
  const { step, trip, editableEntries, handleSubmit } = props;
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { leg, cart } = trip;
  const t = useTranslations();
  const { saveAndLeave, warning } = useSaveAndLeave(step);
  const entries = useSelector(getEntries);
  const save = () => {
    if (handleSubmit()) return undefined;
    const { pnrCode } = step.props;
    for (const traveler of findTravelersWithNewNumber(cart, entries)) {
      const editableFields = getEditableFields(getState(), pnrCode, traveler);
      dispatch(
        markFilledOnDevice(pnrCode, traveler, [...editableFields, ...FREQUENT_FLYER_FIELDS]),
      );
    }
    return saveAndLeave(applyEntries(cart, entries));
  };
  return (
    <>
      <Step
        step={step}
        scrollable={false}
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
        <PassengerForms
          leg={leg}
          cart={cart}
          isManageBooking={step.isManageBooking}
          editableEntries={editableEntries}
        />
      </Step>
      {warning}
    </>
  );
});

const FrequentFlyerForm = ({ step, trip }: Omit<Props, 'editableEntries'>) => {
  const store = useStore<RootState>();
  const [editableEntries] = useState(() => {
    const state = store.getState();
    const { pnrCode } = step.props;
    const member = getMember(state);
    return toEntries(
      trip.cart.travelerInfo
        .toArray()
        .filter(
          (traveler) =>
            !traveler.frequentFlyerNumber ||
            getEditableFields(state, pnrCode, traveler).includes('frequentFlyerNumber'),
        ),
      member ? listProfileTravelers(member) : [],
    );
  });
  const form = PASSENGERS_FREQUENT_FLYER_FORM_ID;
  return <Content {...{ form, step, trip, editableEntries }} initialValues={editableEntries} />;
};

const FrequentFlyerNumber = (props: StepPropsOf<'FREQUENT_FLYER_NUMBER'>) => {
  const isPristine = useSelector(
    (state: RootState) => !isDirty(getForm(state, PASSENGERS_FREQUENT_FLYER_FORM_ID)),
  );
  const step = useStep(props, {
    name: 'frequentFlyerNumber',
    isPristine,
    event: null,
  });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <FrequentFlyerForm step={step} trip={trip} />}
    </StepGuard>
  );
};

FrequentFlyerNumber.navigatorButtons = createStepTopBar({
  title: 'NATIVE_PAGETITLE_FREQUENT_FLYER_NUMBER',
});

export default FrequentFlyerNumber;
