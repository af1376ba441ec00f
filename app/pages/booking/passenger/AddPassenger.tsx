import { useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { getTravelerFormId } from '#/models/booking/formIds';
import { isDirty } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { initialize } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getBookingDepartingDate } from '#/store/booking/bookingResults';
import {
  needsCubaTravelPurpose,
  getTravelerSlots,
  assignTravelerToSlot,
} from '#/store/booking/bookingTravelers';
import { checkIsSignedIn, getMember, getStorefront } from '#/store/sessionSelectors';

import { TravelerForm } from './TravelerForm';
import type { TravelerFormOptions } from './travelerRules';
import { getProfileStatus, getSubmittedTraveler } from './travelerIdentity';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER: {
      passengerIndex: number;
      /** The user wants to enter another person than the one who has the slot. */
      isNew?: boolean;
    };
  }
}

const getFormOptions = (
  state: RootState,
  passengerIndex: number,
  isNew?: boolean,
): TravelerFormOptions => {
  const { type = 'ADULT', selectedPassenger: passenger } =
    getTravelerSlots(state)[passengerIndex] ?? {};
  const member = getMember(state);
  const isMember = passenger?.id === String(member?.passengerData.id);
  const isSaved = Boolean(passenger?.nickname);
  return {
    passengerIndex,
    passengerType: type,
    departureDate: getBookingDepartingDate(state),
    needsResidence: getStorefront(state) === 'us',
    needsCubaTravelPurpose: needsCubaTravelPurpose(state),
    previousTraveler: passenger,
    isNew,
    profileStatus: !member ? undefined : isMember ? 'member' : isSaved ? 'saved' : 'new',
    nicknames: member?.travelers.items.map(({ nickname }) => nickname) ?? [],
  };
};

const toFormValues = (
  traveler: NonNullable<TravelerFormOptions['previousTraveler']>,
): FormValues => ({
  ...Object.fromEntries(Object.entries(traveler).filter(([, value]) => value !== null)),
  phone: traveler.phones.collection[0],
  save: Boolean(traveler.nickname),
  // A nickname belongs to one person, so another one needs their own.
  nickname: '',
  // A purpose can only be selected after the rules were accepted.
  cubanAssetsControlRegulations: traveler.restrictionsHabanaId !== null,
});

/**
 * Returns the traveler of the slot. For an empty slot, returns undefined to keep what the user has
 * already entered.
 */
const getInitialValues = (
  state: RootState,
  { previousTraveler, isNew, passengerIndex, passengerType }: TravelerFormOptions,
): FormValues | undefined => {
  if (previousTraveler && !isNew) return toFormValues(previousTraveler);
  const existingForm = state.form[getTravelerFormId(passengerIndex)];
  if (!previousTraveler && existingForm && isDirty(existingForm)) return undefined;
  const firstTraveler = getTravelerSlots(state)[0]?.selectedPassenger;
  // Children live with the first traveler.
  return passengerType === 'CHILD' && firstTraveler?.countryCode
    ? { countryCode: firstTraveler.countryCode, stateCode: firstTraveler.stateCode }
    : {};
};

/**
 * Asks for one traveler after another. A member selects each further one from the profile instead.
 */
const AddPassenger = ({ componentId, dispatch, ...props }: Props) => {
  const store = useStore<RootState>();
  const [passengerIndex, setPassengerIndex] = useState(props.passengerIndex);
  const isMember = useSelector(checkIsSignedIn);
  const slots = useSelector(getTravelerSlots);
  const { formOptions, initialValues } = useMemo(() => {
    const state = store.getState();
    const options = getFormOptions(state, passengerIndex, props.isNew);
    return { formOptions: options, initialValues: getInitialValues(state, options) };
  }, [store, passengerIndex, props.isNew]);
  const nextEmptySlot = slots.findIndex(
    (slot, index) => !slot.selectedPassenger && index !== passengerIndex,
  );
  const hasNext = nextEmptySlot >= 0 && !isMember;
  const isDone = useRef(false);
  useTrackScreenView('bookingAddPassenger');

  const submit = (values: FormValues) => {
    if (isDone.current) return;
    const profileStatus = getProfileStatus(values, formOptions);
    void dispatch(
      assignTravelerToSlot({
        slot: passengerIndex,
        traveler: getSubmittedTraveler(values, formOptions),
        previousTraveler: formOptions.previousTraveler,
        isSaved: values.save === true && (profileStatus === 'new' || profileStatus === 'saved'),
      }),
    );
    // Marks the values as unchanged, so that they do not appear in the form of another traveler.
    dispatch(initialize(getTravelerFormId(passengerIndex), values));
    if (hasNext) return setPassengerIndex(nextEmptySlot);
    isDone.current = true;
    void NavigationService.dismissModal(componentId);
  };
  return (
    <TravelerForm
      key={passengerIndex}
      form={getTravelerFormId(passengerIndex)}
      initialValues={initialValues}
      totalPassengers={slots.length}
      {...{ formOptions, hasNext }}
      onSubmit={submit}
    />
  );
};

type Props = PropsOf<'BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER'> & {
  dispatch: AppDispatch;
};

AddPassenger.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_PAX_INFO_PAGE_TITLE',
  showClose: true,
});

export default AddPassenger;
