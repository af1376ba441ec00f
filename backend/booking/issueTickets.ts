import { toText } from '../jsonRecords';
import { getTotal } from '../sales/money';
import { isWholeKit, kitCode } from '../sales/products';
import { getSeatPrice } from '../seats/seatMap';
import { mergeDetails } from '../trips/saveCart';
import { applyMembership } from '../trips/membership';
import {
  type Ancillary,
  type AssignedSeat,
  type Infant,
  isDomesticItinerary,
  type Traveler,
} from '../trips/types';
import type { AirlineState } from '../airlineState';
import {
  type BookingCart,
  type BookingTraveler,
  getIncludedBridgePasses,
  getBookingSeatContext,
} from './bookingCart';
import { getAdultsForLapInfants } from './checkTravelers';
import { getBenefitBags } from './freeBags';

function assignSeats(cart: BookingCart, traveler: BookingTraveler): Map<string, AssignedSeat> {
  const assignedSeats = new Map<string, AssignedSeat>();
  for (const leg of cart.legs) {
    for (const flight of leg.flights) {
      const code = traveler.seats.get(flight.code);
      if (!code) continue;
      const price = getSeatPrice(code, getBookingSeatContext(cart, leg, flight, traveler));
      assignedSeats.set(flight.code, { code, isPaid: getTotal(price) > 0, price });
    }
  }
  return assignedSeats;
}

/**
 * Returns the data that was entered during the booking. Check-in has another name for the country
 * of residence.
 */
const getTravelerDetails = ({ fields }: BookingTraveler) => {
  const { countryCode } = fields;
  return mergeDetails(countryCode ? { countryOfResidence: countryCode } : {}, fields);
};

const createInfant = (traveler: BookingTraveler, ticketNumber: string): Infant => ({
  firstName: toText(traveler.fields.firstName),
  lastName: toText(traveler.fields.lastName),
  ticketNumber,
  details: getTravelerDetails(traveler),
});

function getPurchasedAncillaries(
  cart: BookingCart,
  { extras, kitOptions }: BookingTraveler,
): Ancillary[] {
  const bought = extras.filter(({ isIncluded }) => !isIncluded);
  const isDomestic = isDomesticItinerary(cart);
  if (!isWholeKit(kitOptions, isDomestic)) return bought;
  const kit = { type: kitCode(isDomestic), quantity: 1 };
  const isPart = ({ type }: Ancillary) => kitOptions.includes(type);
  return [kit, ...bought.map((extra) => (isPart(extra) ? { ...extra, isIncluded: true } : extra))];
}

/**
 * Infants are assigned to adults in order: the first infant to the first adult who can have one,
 * and so on.
 */
export function issueTickets(cart: BookingCart, state: AirlineState): Traveler[] {
  const infants = cart.travelers.filter(({ paxType }) => paxType === 'INFANT');
  const others = cart.travelers.filter(({ paxType }) => paxType !== 'INFANT');
  const carriers = getAdultsForLapInfants(cart);
  return others.map((traveler, index) => {
    const infant = infants[carriers.indexOf(traveler)];
    const ticketed: Traveler = {
      id: String(index + 1),
      firstName: toText(traveler.fields.firstName),
      lastName: toText(traveler.fields.lastName),
      paxType: traveler.paxType,
      ticketNumber: state.trips.nextTicketNumber(),
      details: getTravelerDetails(traveler),
      ...(infant && { infant: createInfant(infant, state.trips.nextTicketNumber()) }),
      seats: assignSeats(cart, traveler),
      extras: [
        ...cart.legs.flatMap((leg) => getBenefitBags(cart, traveler, leg)),
        ...getPurchasedAncillaries(cart, traveler),
        ...getIncludedBridgePasses(cart, traveler),
      ],
      upgradedSegments: new Set(),
      checkedInLegs: new Set(),
    };
    if (traveler.member) applyMembership(ticketed, traveler.member);
    return ticketed;
  });
}
