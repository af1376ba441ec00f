import { useState } from 'react';

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { DeclarationType, PassengerDeclaration } from './declarations';

const getBar = () => ({
  title: TranslateManager.get('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE'),
  navigatorButtons: { rightButtons: [closeNavigationButton] },
});

/** Who signs and what was declared so far, with the questions that lead on from there. */
export const useDeclarations = (cart: CartPNR) => {
  const [signatory, setSignatory] = useState<PassengerDeclaration>();
  const [others, setOthers] = useState<readonly PassengerDeclaration[]>([]);
  const travelers = cart.getTravelersSelectedToCheckin();
  const adults = cart.getAdultTravelersSelectedToCheckin();

  const find = ({ id }: BookedTraveler) =>
    [signatory, ...others].find((declaration) => declaration?.passenger.id === id);
  const rows = travelers.map((passenger) => ({ passenger, declaration: find(passenger) }));
  const undeclared = rows.filter(({ declaration }) => !declaration);

  /** Another signatory leaves the former one without a declaration; those of the others stay. */
  const sign = (passenger: BookedTraveler, declarationType: DeclarationType) => {
    setSignatory({ passenger, declarationType });
    setOthers((held) => held.filter((declaration) => declaration.passenger.id !== passenger.id));
  };
  const declareForOthers = (made: readonly PassengerDeclaration[]) =>
    setOthers((held) => [
      ...held.filter(({ passenger }) => made.every((one) => one.passenger.id !== passenger.id)),
      ...made,
    ]);

  const askSignatory = (passenger: BookedTraveler, currentDeclarationType?: DeclarationType) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION,
      ...getBar(),
      passProps: { passenger, currentDeclarationType, setSignatoryPassengerAndDeclaration: sign },
    });
  const askWhoSigns = () =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_SELECTION,
      ...getBar(),
      passProps: { adultPassengers: adults, onComplete: sign },
    });
  const askForOthers = (
    passengers: readonly BookedTraveler[],
    currentDeclarationType?: DeclarationType,
  ) =>
    NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION,
      ...getBar(),
      passProps: {
        signatoryPassengerName: signatory?.passenger.getTravelerName() ?? '',
        passengers,
        currentDeclarationType,
        onComplete: declareForOthers,
      },
    });

  return {
    signatory,
    rows,
    /** The signatory's first, as the service wants them. */
    declarations: signatory
      ? [signatory, ...others.filter(({ passenger }) => passenger.id !== signatory.passenger.id)]
      : [],
    isComplete: signatory !== undefined && undeclared.length === 0,
    askNext: () => {
      if (signatory) return askForOthers(undeclared.map(({ passenger }) => passenger));
      const [only] = adults;
      return only && adults.length === 1 ? askSignatory(only) : askWhoSigns();
    },
    /** Missing where nobody else could sign. */
    askWhoSigns: adults.length > 1 ? askWhoSigns : undefined,
    change: ({ passenger, declarationType }: PassengerDeclaration) =>
      passenger.id === signatory?.passenger.id
        ? askSignatory(passenger, declarationType)
        : askForOthers([passenger], declarationType),
  };
};
