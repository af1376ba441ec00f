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

/** Whether everybody can walk over the border bridge on this leg. Infants need no pass. */
const hasAllBridgePasses = (cart: Cart, legIndex: number): boolean => {
  const legCode = cart.fareChoices?.collection.get(legIndex)?.segments?.legCode;
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  return (
    travelers.length > 0 &&
    travelers.every((traveler) => getPasses(traveler).some((pass) => pass.legCode === legCode))
  );
};

/** What the confirmation is told of the passes: for the whole trip, or for some of the way. */
export const getBridgePassFlags = (cart: Cart) => {
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const legs = cart.fareChoices?.collection.toArray() ?? [];
  const isZIV = legs.length > 0 && legs.every((_, legIndex) => hasAllBridgePasses(cart, legIndex));
  return {
    isZIV,
    isSinglePassZIV: !isZIV && travelers.some((traveler) => getPasses(traveler).size > 0),
  };
};

/** The code of an airport as the travellers see it: who walks over the bridge uses its other end. */
export const getDisplayAirportCode = (
  code: string | null | undefined,
  cart: Cart | null | undefined,
  legIndex: number,
): string => (code === 'TIJ' && cart && hasAllBridgePasses(cart, legIndex) ? TJX : (code ?? ''));

/** MEX → CUN, of a flight's code. */
export const formatSegmentRoute = (segmentCode: string, cart?: Cart | null): string => {
  const legs = cart?.fareChoices?.collection.toArray() ?? [];
  const leg = legs.findIndex(({ segments }) =>
    segments?.collection.some((flight) => flight.segmentCode === segmentCode),
  );
  const ends = segmentCode.split('_').slice(0, 2);
  return ends.map((code) => getDisplayAirportCode(code, cart, leg)).join(' → ');
};
