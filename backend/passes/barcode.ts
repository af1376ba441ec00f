import { FARES, isPremium } from '../sales/fares';
import { DAY } from '../network/clock';
import type { Flight } from '../network/flight';
import { toTicketName } from '../trips/ticketName';
import type { Leg, Traveler, Trip } from '../trips/types';

const dayOfYear = (date: string): number =>
  (Date.parse(`${date}T00:00:00Z`) - Date.parse(`${date.slice(0, 4)}-01-01T00:00:00Z`)) / DAY + 1;

/** What all airlines write in place of an infant's seat. */
export const ON_LAP = 'INF';

export interface BoardingPass {
  trip: Trip;
  leg: Leg;
  flight: Flight;
  traveller: Traveler;
  /** Whose name it bears: the traveller, or the infant on the traveller's lap. */
  passenger: Pick<Traveler, 'firstName' | 'lastName' | 'ticketNumber' | 'details'>;
  seat: string;
  sequence: number;
}

/** Who waits for a seat is marked so that no gate lets them board by it. */
const CHECKED_IN = '1';
const ON_STAND_BY = '7';

const seatText = (seat: string): string =>
  seat === ON_LAP || !seat ? seat.padEnd(4) : seat.padStart(4, '0');

const NAME_LENGTH = 20;

/** However long the last name is, the slash and an initial follow: relatives are told apart. */
const nameText = ({ firstName, lastName }: BoardingPass['passenger']): string =>
  `${toTicketName(lastName).slice(0, NAME_LENGTH - 2)}/${toTicketName(firstName)}`
    .slice(0, NAME_LENGTH)
    .padEnd(NAME_LENGTH);

/** The text that gates and scanners of all airlines read: one leg, without optional parts. */
export function boardingPassText(pass: BoardingPass): string {
  const { trip, leg, flight, traveller, passenger, seat, sequence } = pass;
  const isUpgraded = traveller.upgradedSegments.has(flight.code);
  return [
    'M1',
    nameText(passenger),
    'E',
    trip.code.padEnd(7),
    flight.origin,
    flight.destination,
    flight.operator.padEnd(3),
    String(flight.number).padStart(4, '0').padEnd(5),
    String(dayOfYear(flight.date)).padStart(3, '0'),
    isUpgraded || isPremium(leg.fareType) ? 'F' : FARES[leg.fareType].bookingClass,
    seatText(seat),
    String(sequence).padStart(4, '0').padEnd(5),
    leg.isStandBy ? ON_STAND_BY : CHECKED_IN,
    '00',
  ].join('');
}

async function draw(bcid: string, text: string): Promise<string> {
  const { default: barcodes } = await import('bwip-js/node');
  const look = { scale: 6, padding: 4, backgroundcolor: 'FFFFFF' };
  return (await barcodes.toBuffer({ bcid, text, ...look })).toString('base64');
}

export const drawQrCode = (text: string): Promise<string> => draw('qrcode', text);
export const drawBarcode = (text: string): Promise<string> => draw('pdf417', text);
