/** What a demo booking is looked up by. */
interface DemoBooking {
  ticketNumber: string;
  lastName: string;
}

const ofRivera = (ticketNumber: string): DemoBooking => ({ ticketNumber, lastName: 'Rivera' });

const withConnection = ofRivera('CONEXI');

/** Bookings of the local airline whose check-in is always open, by month and day. */
export const demoBookings: Readonly<Record<string, DemoBooking | undefined>> = {
  '6/23': ofRivera('VAYVEN'),
  '6/26': ofRivera('FAMILI'),
  '6/27': withConnection,
  '6/28': withConnection,
  '6/29': ofRivera('SEXTET'),
  '6/30': ofRivera('PAGADO'),
  '7/3': ofRivera('BASICO'),
  '7/4': { ticketNumber: 'TITANI', lastName: 'Luna' },
  '7/5': ofRivera('ALTIVA'),
  '7/6': ofRivera('LIGERA'),
  '7/7': ofRivera('SINMAP'),
  '7/10': ofRivera('PARADA'),
  '7/11': ofRivera('EMPRES'),
  '7/12': ofRivera('VISADO'),
  '7/13': ofRivera('CUATRO'),
  '7/14': ofRivera('MUNDOS'),
  '7/15': ofRivera('CANADA'),
  '7/17': ofRivera('HABANA'),
  '7/18': ofRivera('PUENTE'),
  '7/19': ofRivera('FRONTE'),
  '7/20': ofRivera('ESPERA'),
};

/** The booking of a day; most days have the same one. */
export const getDemoBooking = (day: Date): DemoBooking =>
  demoBookings[`${day.getUTCMonth() + 1}/${day.getUTCDate()}`] ?? ofRivera('ABIERT');
