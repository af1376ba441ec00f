import { useDispatch, useSelector } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AttestationAnswers } from '#/reducers/attestation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { answerAttestation } from '#/store/checkInActions';

import { declarationTopBar } from './declarationTopBar';
import type { DeclarationType, PassengerDeclaration } from './declarations';

const findAnswers = ({ attestation: { answers } }: RootState, flight: string) =>
  answers?.flight === flight ? answers : undefined;

const toRecord = (declarations: readonly PassengerDeclaration[]) =>
  Object.fromEntries(
    declarations.map(({ passenger, declarationType }) => [passenger.id ?? '', declarationType]),
  );

/**
 * Who signs and what was declared so far for this flight, with the questions that lead on from there. Who
 * leaves the check-in and comes back finds it as it was.
 */
export const useDeclarations = (cart: CartPNR, flight: string) => {
  const dispatch = useDispatch<AppDispatch>();
  const answers = useSelector((state: RootState) => findAnswers(state, flight));
  const adults = cart.getAdultTravelersSelectedToCheckin();

  const rows = cart.getTravelersSelectedToCheckin().map((passenger) => {
    const declarationType = answers?.declared[passenger.id ?? ''] as DeclarationType | undefined;
    return { passenger, declaration: declarationType && { passenger, declarationType } };
  });
  const undeclared = rows.filter(({ declaration }) => !declaration);
  const signatory = rows.find(({ passenger }) => passenger.id === answers?.signatory)?.declaration;
  const others = rows.flatMap(({ declaration }) =>
    declaration && declaration !== signatory ? [declaration] : [],
  );
  const isComplete = signatory !== undefined && undeclared.length === 0;

  const answer = (change: (held: AttestationAnswers) => Partial<AttestationAnswers>) =>
    dispatch((_dispatch, getState) => {
      const held = findAnswers(getState(), flight) ?? { flight, declared: {} };
      dispatch(answerAttestation({ ...held, ...change(held), isSent: false }));
    });
  /** Another signatory leaves the former one without a declaration; those of the others stay. */
  const sign = (passenger: BookedTraveler, declarationType: DeclarationType) =>
    answer(({ signatory: former = '', declared: { [former]: _own, ...declared } }) => ({
      signatory: passenger.id,
      declared: { ...declared, ...toRecord([{ passenger, declarationType }]) },
    }));
  const declareForOthers = (made: readonly PassengerDeclaration[]) =>
    answer(({ declared }) => ({ declared: { ...declared, ...toRecord(made) } }));

  const askSignatory = (passenger: BookedTraveler, currentDeclarationType?: DeclarationType) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION,
      ...declarationTopBar,
      passProps: { passenger, currentDeclarationType, setSignatoryPassengerAndDeclaration: sign },
    });
  const askWhoSigns = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_SELECTION,
      ...declarationTopBar,
      passProps: { adultPassengers: adults, onComplete: sign },
    });
  const askForOthers = (
    passengers: readonly BookedTraveler[],
    changed?: { currentPassengerIndex: number; currentDeclarationType: DeclarationType },
  ) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION,
      ...declarationTopBar,
      passProps: {
        signatoryPassengerName: signatory?.passenger.getTravelerName() ?? '',
        passengers,
        ...changed,
        onComplete: declareForOthers,
      },
    });

  return {
    signatory,
    rows,
    /** The signatory's first, as the service wants them. */
    declarations: signatory ? [signatory, ...others] : [],
    isComplete,
    /** The service has all of this already. */
    isSent: isComplete && answers?.isSent === true,
    openNextForm: () => {
      if (signatory) return askForOthers(undeclared.map(({ passenger }) => passenger));
      const [only] = adults;
      return only && adults.length === 1 ? askSignatory(only) : askWhoSigns();
    },
    /** Children alone cannot. */
    canSign: adults.length > 0,
    /** Missing where nobody else could sign. */
    openSignatorySelection: adults.length > 1 ? askWhoSigns : undefined,
    change: ({ passenger, declarationType: currentDeclarationType }: PassengerDeclaration) => {
      if (passenger.id === signatory?.passenger.id)
        return askSignatory(passenger, currentDeclarationType);
      const passengers = rows
        .map((row) => row.passenger)
        .filter(({ id }) => id !== signatory?.passenger.id);
      const currentPassengerIndex = passengers.indexOf(passenger);
      return askForOthers(passengers, { currentPassengerIndex, currentDeclarationType });
    },
  };
};
