import { useDispatch, useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AttestationAnswers } from '#/reducers/attestation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { answerAttestation } from '#/store/cart/checkInActions';

import { declarationTopBar } from './declarationTopBar';
import { type DeclarationType, type PassengerDeclaration, toDeclaredTypes } from './declarations';

const findAnswers = ({ attestation: { answers } }: RootState, flight: string) =>
  answers?.flight === flight ? answers : undefined;

/** Children may check in after their adults, who then sign although they are checked in. */
const getAdultsWhoCanSign = (cart: CartPNR): BookedTraveler[] => {
  const selectedAdults = cart.getAdultTravelersSelectedToCheckin();
  return selectedAdults.length > 0
    ? selectedAdults
    : cart.unselectedTravelers
        .toArray()
        .filter(
          ({ checkinStatus, classificationPaxType }) =>
            checkinStatus && classificationPaxType === 'ADULT',
        );
};

/**
 * Returns the signatory and the declarations for this flight, with functions that open the
 * remaining forms. The declarations are stored, so that the user finds them again after leaving the
 * check-in.
 */
export const useDeclarations = (cart: CartPNR, flight: string) => {
  const dispatch = useDispatch<AppDispatch>();
  const answers = useSelector((state: RootState) => findAnswers(state, flight));
  const adults = getAdultsWhoCanSign(cart);
  const signers = adults.filter(({ id }) => id === answers?.signatory);
  const declaring = new Set([...signers, ...cart.getTravelersSelectedToCheckin()]);

  const rows = [...declaring].map((passenger) => {
    const declarationType = answers?.declared[passenger.id ?? ''] as DeclarationType | undefined;
    return { passenger, declaration: declarationType && { passenger, declarationType } };
  });
  const undeclared = rows.filter(({ declaration }) => !declaration);
  const signatory = rows.find(({ passenger }) => passenger.id === answers?.signatory)?.declaration;
  const others = rows.flatMap(({ declaration }) =>
    declaration && declaration !== signatory ? [declaration] : [],
  );
  const isComplete = signatory !== undefined && undeclared.length === 0;

  const updateAnswers = (
    getChanges: (current: AttestationAnswers) => Partial<AttestationAnswers>,
  ) =>
    dispatch((_dispatch, getState) => {
      const storedAnswers = findAnswers(getState(), flight) ?? { flight, declared: {} };
      dispatch(
        answerAttestation({ ...storedAnswers, ...getChanges(storedAnswers), isSent: false }),
      );
    });
  /** The previous signatory loses their declaration. Those of the others stay. */
  const setSignatory = (passenger: BookedTraveler, declarationType: DeclarationType) =>
    updateAnswers(
      ({
        signatory: previousSignatory = '',
        declared: { [previousSignatory]: _removed, ...declared },
      }) => ({
        signatory: passenger.id,
        declared: { ...declared, ...toDeclaredTypes([{ passenger, declarationType }]) },
      }),
    );
  const declareForOthers = (newDeclarations: readonly PassengerDeclaration[]) =>
    updateAnswers(({ declared }) => ({
      declared: { ...declared, ...toDeclaredTypes(newDeclarations) },
    }));

  const openSignatoryDeclaration = (
    passenger: BookedTraveler,
    currentDeclarationType?: DeclarationType,
  ) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION,
      ...declarationTopBar,
      passProps: {
        passenger,
        currentDeclarationType,
        setSignatoryPassengerAndDeclaration: setSignatory,
      },
    });
  const selectSignatory = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_SELECTION,
      ...declarationTopBar,
      passProps: { adultPassengers: adults, onComplete: setSignatory },
    });
  const openPassengerDeclarations = (
    passengers: readonly BookedTraveler[],
    changedDeclaration?: { currentPassengerIndex: number; currentDeclarationType: DeclarationType },
  ) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION,
      ...declarationTopBar,
      passProps: {
        signatoryPassengerName: signatory?.passenger.getTravelerName() ?? '',
        passengers,
        ...changedDeclaration,
        onComplete: declareForOthers,
      },
    });

  return {
    signatory,
    rows,
    /** Starts with that of the signatory, as the service requires. */
    declarations: signatory ? [signatory, ...others] : [],
    isComplete,
    isSent: isComplete && answers?.isSent === true,
    openNextForm: () => {
      if (signatory) return openPassengerDeclarations(undeclared.map(({ passenger }) => passenger));
      const [onlyAdult] = adults;
      return onlyAdult && adults.length === 1
        ? openSignatoryDeclaration(onlyAdult)
        : selectSignatory();
    },
    canSign: adults.length > 0,
    openSignatorySelection: adults.length > 1 ? selectSignatory : undefined,
    editDeclaration: ({
      passenger,
      declarationType: currentDeclarationType,
    }: PassengerDeclaration) => {
      if (passenger.id === signatory?.passenger.id)
        return openSignatoryDeclaration(passenger, currentDeclarationType);
      const passengers = rows
        .map((row) => row.passenger)
        .filter(({ id }) => id !== signatory?.passenger.id);
      const currentPassengerIndex = passengers.indexOf(passenger);
      return openPassengerDeclarations(passengers, {
        currentPassengerIndex,
        currentDeclarationType,
      });
    },
  };
};
