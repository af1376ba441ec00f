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
import { getBookingDepartingDate } from '#/store/bookingResults';
import {
  needsCubaTravelPurpose,
  getTravelerSlots,
  assignTravelerToSlot,
} from '#/store/bookingTravelers';
import { checkIsSignedIn, getMember, getStorefront } from '#/store/sessionSelectors';

import { TravelerForm } from './TravelerForm';
import type { TravelerFormOptions } from './travelerRules';
import { getProfileStatus, getSubmittedTraveler } from './travelerIdentity';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER: {
      /** The place that is to be filled, from 0. */
      passengerIndex: number;
      /** Asks for somebody else than who holds the place now. */
      isNew?: boolean;
    };
  }
}

/** What there is to know of a place as its form opens. */
const getFormOptions = (
  state: RootState,
  passengerIndex: number,
  isNew?: boolean,
): TravelerFormOptions => {
  const { type = 'ADULT', selectedPassenger: passenger } =
    getTravelerSlots(state)[passengerIndex] ?? {};
  const member = getMember(state);
  const isOwn = passenger?.id === String(member?.passengerData.id);
  const isSaved = Boolean(passenger?.nickname);
  return {
    passengerIndex,
    passengerType: type,
    departureDate: getBookingDepartingDate(state),
    needsResidence: getStorefront(state) === 'us',
    needsCubaTravelPurpose: needsCubaTravelPurpose(state),
    holder: passenger,
    isNew,
    profileStatus: !member ? undefined : isOwn ? 'own' : isSaved ? 'saved' : 'new',
    nicknames: member?.travelers.items.map(({ nickname }) => nickname) ?? [],
  };
};

const toFormValues = (holder: NonNullable<TravelerFormOptions['holder']>): FormValues => ({
  ...Object.fromEntries(Object.entries(holder).filter(([, value]) => value !== null)),
  phone: holder.phones.collection[0],
  save: Boolean(holder.nickname),
  // Theirs alone: somebody else gets another.
  nickname: '',
  // Nobody tells a purpose without having accepted the rules.
  cubanAssetsControlRegulations: holder.restrictionsHabanaId !== null,
});

/** With what the form of a place begins: who has it, whatever was typed there before. That of a free place goes on. */
const getInitialValues = (
  state: RootState,
  { holder, isNew, passengerIndex, passengerType }: TravelerFormOptions,
): FormValues | undefined => {
  if (holder && !isNew) return toFormValues(holder);
  const typed = state.form[getTravelerFormId(passengerIndex)];
  if (!holder && typed && isDirty(typed)) return undefined;
  const first = getTravelerSlots(state)[0]?.selectedPassenger;
  // Children live with the first traveller.
  return passengerType === 'CHILD' && first?.countryCode
    ? { countryCode: first.countryCode, stateCode: first.stateCode }
    : {};
};

/** Asks for one traveller after the other. A member chooses the next one from the profile instead. */
const AddPassenger = ({ componentId, dispatch, ...props }: Props) => {
  const store = useStore<RootState>();
  const [passengerIndex, setPassengerIndex] = useState(props.passengerIndex);
  const isMember = useSelector(checkIsSignedIn);
  const slots = useSelector(getTravelerSlots);
  const { formOptions, initialValues } = useMemo(() => {
    const state = store.getState();
    const known = getFormOptions(state, passengerIndex, props.isNew);
    return { formOptions: known, initialValues: getInitialValues(state, known) };
  }, [store, passengerIndex, props.isNew]);
  const next = slots.findIndex(
    (slot, index) => !slot.selectedPassenger && index !== passengerIndex,
  );
  const hasNext = next >= 0 && !isMember;
  const isDone = useRef(false);
  useTrackScreenView('bookingAddPassenger');

  const submit = (values: FormValues) => {
    if (isDone.current) return;
    const standing = getProfileStatus(values, formOptions);
    void dispatch(
      assignTravelerToSlot({
        slot: passengerIndex,
        traveler: getSubmittedTraveler(values, formOptions),
        previousTraveler: formOptions.holder,
        isSaved: values.save === true && (standing === 'new' || standing === 'saved'),
      }),
    );
    // Whoever is asked for there next is somebody else.
    dispatch(initialize(getTravelerFormId(passengerIndex), values));
    if (hasNext) return setPassengerIndex(next);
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
