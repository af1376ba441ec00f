import { textOf } from '../jsonRecords';
import { totalOf } from '../sales/money';
import { isWholeKit, kitCode } from '../sales/products';
import { priceOfSeat } from '../seats/seatMap';
import { mergeDetails } from '../trips/saveCart';
import { travelAs } from '../trips/travelAs';
import { type Extra, type HeldSeat, type Infant, isHome, type Traveller } from '../trips/types';
import type { World } from '../world';
import {
  type BookingCart,
  type BookingTraveller,
  includedPasses,
  seatContext,
} from './bookingCart';
import { carriersOf } from './checkParty';
import { givenBags } from './freeBags';

function heldSeats(cart: BookingCart, traveller: BookingTraveller): Map<string, HeldSeat> {
  const held = new Map<string, HeldSeat>();
  for (const leg of cart.legs) {
    for (const flight of leg.flights) {
      const code = traveller.seats.get(flight.code);
      if (!code) continue;
      const price = priceOfSeat(code, seatContext(cart, leg, flight, traveller));
      held.set(flight.code, { code, isPaid: totalOf(price) > 0, price });
    }
  }
  return held;
}

/** What travellers have said of themselves while booking. Check-in calls the country where they live by another name. */
const detailsOf = ({ fields }: BookingTraveller) => {
  const { countryCode } = fields;
  return mergeDetails(countryCode ? { countryOfResidence: countryCode } : {}, fields);
};

const infantOf = (traveller: BookingTraveller, ticketNumber: string): Infant => ({
  firstName: textOf(traveller.fields.firstName),
  lastName: textOf(traveller.fields.lastName),
  ticketNumber,
  details: detailsOf(traveller),
});

/** What was bought. A whole kit has a price of its own, with which its parts come. */
function extrasOf(cart: BookingCart, { extras, kitOptions }: BookingTraveller): Extra[] {
  const bought = extras.filter(({ isIncluded }) => !isIncluded);
  if (!isWholeKit(kitOptions)) return bought;
  const kit = { type: kitCode(isHome(cart)), quantity: 1 };
  const isPart = ({ type }: Extra) => kitOptions.includes(type);
  return [kit, ...bought.map((extra) => (isPart(extra) ? { ...extra, isIncluded: true } : extra))];
}

/** Infants travel on the lap of an adult: the first infant with the first who can carry one, and so on. */
export function ticketTravellers(cart: BookingCart, world: World): Traveller[] {
  const infants = cart.travellers.filter(({ paxType }) => paxType === 'INFANT');
  const others = cart.travellers.filter(({ paxType }) => paxType !== 'INFANT');
  const carriers = carriersOf(cart);
  return others.map((traveller, index) => {
    const infant = infants[carriers.indexOf(traveller)];
    const ticketed: Traveller = {
      id: String(index + 1),
      firstName: textOf(traveller.fields.firstName),
      lastName: textOf(traveller.fields.lastName),
      paxType: traveller.paxType,
      ticketNumber: world.trips.nextTicketNumber(),
      details: detailsOf(traveller),
      ...(infant && { infant: infantOf(infant, world.trips.nextTicketNumber()) }),
      seats: heldSeats(cart, traveller),
      extras: [
        ...cart.legs.flatMap((leg) => givenBags(cart, traveller, leg)),
        ...extrasOf(cart, traveller),
        ...includedPasses(cart, traveller),
      ],
      upgradedSegments: new Set(),
      checkedInLegs: new Set(),
    };
    if (traveller.member) travelAs(ticketed, traveller.member);
    return ticketed;
  });
}
