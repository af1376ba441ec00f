import { zivAncillaryType } from '../cart/ancillaryTypes';
import { TJX } from '../trips/SegmentUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isSelected, getAncillaryType } from './ancillarySelection';

type Cart = Pick<BookingShoppingCartUIModel, 'fareChoices' | 'getNonInfantTravelersCollection'>;

const getPasses = ({ ancillaries }: BookingTravelerUIModel) =>
  ancillaries.collection.filter(
    (extra) => getAncillaryType(extra) === zivAncillaryType && isSelected(extra),
  );

/** Is true if all travelers have a pass for the border bridge on this leg. */
export const hasAllBridgePasses = (cart: Cart, legIndex: number): boolean => {
  const legCode = cart.fareChoices?.collection.get(legIndex)?.segments?.legCode;
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  return (
    travelers.length > 0 &&
    travelers.every((traveler) => getPasses(traveler).some((pass) => pass.legCode === legCode))
  );
};

/**
 * `isZIV` is true if all travelers have passes for all legs, and `isSinglePassZIV` if only some of
 * these passes exist.
 */
export const getBridgePassFlags = (cart: Cart) => {
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const legs = cart.fareChoices?.collection.toArray() ?? [];
  const isZIV = legs.length > 0 && legs.every((_, legIndex) => hasAllBridgePasses(cart, legIndex));
  return {
    isZIV,
    isSinglePassZIV: !isZIV && travelers.some((traveler) => getPasses(traveler).size > 0),
  };
};

/**
 * Returns TJX instead of TIJ if all travelers have a bridge pass, because they use the terminal on
 * the other side of the border.
 */
export const getDisplayAirportCode = (
  code: string | null | undefined,
  cart: Cart | null | undefined,
  legIndex: number,
): string => (code === 'TIJ' && cart && hasAllBridgePasses(cart, legIndex) ? TJX : (code ?? ''));

/** Returns both ends of a leg, as travelers read them. */
export const getLegRoute = (
  cart: BookingShoppingCartUIModel,
  legIndex: number,
): { from: string; to: string } => ({
  from: getDisplayAirportCode(cart.getOriginByLegIndex(legIndex), cart, legIndex),
  to: getDisplayAirportCode(cart.getDestinationByLegIndex(legIndex), cart, legIndex),
});

export const formatLegRoute = (cart: BookingShoppingCartUIModel, legIndex: number): string => {
  const { from, to } = getLegRoute(cart, legIndex);
  return `${from} → ${to}`;
};

export const formatSegmentRoute = (segmentCode: string, cart?: Cart | null): string => {
  const legs = cart?.fareChoices?.collection.toArray() ?? [];
  const leg = legs.findIndex(({ segments }) =>
    segments?.collection.some((flight) => flight.segmentCode === segmentCode),
  );
  const airports = segmentCode.split('_').slice(0, 2);
  return airports.map((code) => getDisplayAirportCode(code, cart, leg)).join(' → ');
};
