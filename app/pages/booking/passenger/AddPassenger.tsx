import { useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { useVisitReport } from '#/components/page/useVisitReport';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { getTravelerFormId } from '#/models/booking/formIds';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import type { FormValues } from '#/models/forms/valuePath';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getBookingDepartingDate } from '#/store/bookingResults';
import {
  asksCubaPurpose,
  getTravelerSlots,
  takePlace,
  TRAVELER_FIELDS,
  type TravelerValues,
} from '#/store/bookingTravelers';
import { checkIsSignedIn, getMember, getStorefront } from '#/store/sessionSelectors';

import { TravelerForm } from './TravelerForm';
import { asksNickname, type TravelerFacts } from './travelerRules';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER: {
      /** The place that is to be filled, from 0. */
      passengerIndex: number;
    };
  }
}

/** What there is to know of a place as its form opens. */
const readFacts = (state: RootState, passengerIndex: number): TravelerFacts => {
  const { type = 'ADULT', passenger } = getTravelerSlots(state)[passengerIndex] ?? {};
  const member = getMember(state);
  const isMember = passenger?.id === String(member?.passengerData.id);
  const isSaved = Boolean(passenger?.nickname);
  return {
    passengerIndex,
    passengerType: type,
    departureDate: getBookingDepartingDate(state),
    asksResidence: getStorefront(state) === 'us',
    asksCubaPurpose: asksCubaPurpose(state),
    profile: !member || isMember ? undefined : isSaved ? 'saved' : 'new',
    nicknames: member?.travelers.items.map(({ nickname }) => nickname) ?? [],
  };
};

/** Who holds the place already, as the form has them. Nothing keeps what was typed before. */
const toFormValues = ({ passenger }: Partial<TravelerSlot> = {}): FormValues | undefined =>
  passenger && {
    ...Object.fromEntries(Object.entries(passenger).filter(([, value]) => value !== null)),
    phone: passenger.phones.collection[0],
    save: Boolean(passenger.nickname),
    // Nobody tells a purpose without having accepted the rules.
    cubanAssetsControlRegulations: passenger.restrictionsHabanaId !== null,
  };

/** Asks for one traveller after the other. A member chooses the next one from the profile instead. */
const AddPassenger = ({ componentId, dispatch, ...props }: Props) => {
  const store = useStore<RootState>();
  const [passengerIndex, setPassengerIndex] = useState(props.passengerIndex);
  const isMember = useSelector(checkIsSignedIn);
  const slots = useSelector(getTravelerSlots);
  const { known, initialValues } = useMemo(() => {
    const state = store.getState();
    return {
      known: readFacts(state, passengerIndex),
      initialValues: toFormValues(getTravelerSlots(state)[passengerIndex]),
    };
  }, [store, passengerIndex]);
  /** The place whose form was cleared: who is typed there now is nobody whom the profile has. */
  const [clearedIndex, setClearedIndex] = useState(-1);
  const isCleared = clearedIndex === passengerIndex && known.profile !== undefined;
  const facts = useMemo(
    (): TravelerFacts => (isCleared ? { ...known, profile: 'new' } : known),
    [known, isCleared],
  );
  const next = slots.findIndex((slot, index) => !slot.passenger && index !== passengerIndex);
  const hasNext = next >= 0 && !isMember;
  const isDone = useRef(false);
  useVisitReport('bookingAddPassenger');

  const submit = (values: FormValues) => {
    if (isDone.current) return;
    const { save, nickname, ...traveler } = values as TravelerValues & { save?: boolean };
    const isKept = facts.profile === 'saved' || asksNickname(values, facts);
    void dispatch(
      takePlace({
        slot: passengerIndex,
        traveler: { ...traveler, nickname: isKept ? nickname : null },
        saved: facts.profile && save ? TRAVELER_FIELDS : undefined,
      }),
    );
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
      {...{ facts, hasNext }}
      onClear={() => setClearedIndex(passengerIndex)}
      onSubmit={submit}
    />
  );
};

type Props = PropsOf<'BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER'> & {
  dispatch: AppDispatch;
};

AddPassenger.navigatorOptions = screenBar({
  title: 'NATIVE_BOOKING_PAX_INFO_PAGE_TITLE',
  hasCross: true,
});

export default AddPassenger;
