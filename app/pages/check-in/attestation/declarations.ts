import { keyMirror } from '#/models/base/keyMirror';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

export const declarationOptionTypes = keyMirror(
  'WITH_NEGATIVE_TEST',
  'COVID_RECOVERED_CONFIRMED',
  'WITHOUT_DOCUMENTATION',
);
export type DeclarationType = keyof typeof declarationOptionTypes;

export interface PassengerDeclaration {
  passenger: BookedTraveler;
  declarationType: DeclarationType;
}

/** Returns the types by the IDs of the passengers, as they are stored. */
export const toDeclaredTypes = (declarations: readonly PassengerDeclaration[]) =>
  Object.fromEntries(
    declarations.map(({ passenger, declarationType }) => [passenger.id ?? '', declarationType]),
  );

export const isAccepted = ({ declarationType }: Pick<PassengerDeclaration, 'declarationType'>) =>
  declarationType !== declarationOptionTypes.WITHOUT_DOCUMENTATION;

export const selectAcceptedTravelers = (
  cart: CartPNR,
  declarations: readonly PassengerDeclaration[],
): CartPNR =>
  cart.updateTravelersSelectedToCheckin(
    declarations.map((declaration) => ({
      id: declaration.passenger.id,
      status: isAccepted(declaration),
    })),
  );
