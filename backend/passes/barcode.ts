import { FARES, isPremium } from '../sales/fares';
import { DAY } from '../network/clock';
import type { Flight } from '../network/flight';
import { toTicketName } from '../trips/ticketName';
import type { Leg, Traveler, Trip } from '../trips/types';

const dayOfYear = (date: string): number =>
  (Date.parse(`${date}T00:00:00Z`) - Date.parse(`${date.slice(0, 4)}-01-01T00:00:00Z`)) / DAY + 1;

/** IATA code in place of an infant's seat. */
export const ON_LAP = 'INF';

export interface BoardingPass {
  trip: Trip;
  leg: Leg;
  flight: Flight;
  traveler: Traveler;
  passenger: Pick<Traveler, 'firstName' | 'lastName' | 'ticketNumber' | 'details'>;
  seat: string;
  sequence: number;
}

/** With this passenger status, gates do not let standby travelers board. */
const CHECKED_IN = '1';
const ON_STAND_BY = '7';

const seatText = (seat: string): string =>
  seat === ON_LAP || !seat ? seat.padEnd(4) : seat.padStart(4, '0');

const NAME_LENGTH = 20;

/**
 * Shortens the last name so that an initial always fits. Otherwise relatives could not be told
 * apart.
 */
const nameText = ({ firstName, lastName }: BoardingPass['passenger']): string =>
  `${toTicketName(lastName).slice(0, NAME_LENGTH - 2)}/${toTicketName(firstName)}`
    .slice(0, NAME_LENGTH)
    .padEnd(NAME_LENGTH);

/** Text of an IATA bar-coded boarding pass (BCBP): one leg, mandatory fields only. */
export function boardingPassText(pass: BoardingPass): string {
  const { trip, leg, flight, traveler, passenger, seat, sequence } = pass;
  const isUpgraded = traveler.upgradedSegments.has(flight.code);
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

async function drawCode(bcid: string, text: string): Promise<string> {
  const { default: barcodes } = await import('bwip-js/node');
  const style = { scale: 6, padding: 4, backgroundcolor: 'FFFFFF' };
  return (await barcodes.toBuffer({ bcid, text, ...style })).toString('base64');
}

export const drawQrCode = (text: string): Promise<string> => drawCode('qrcode', text);
export const drawBarcode = (text: string): Promise<string> => drawCode('pdf417', text);
