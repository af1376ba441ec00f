interface DemoBooking {
  ticketNumber: string;
  lastName: string;
}

const createRiveraBooking = (ticketNumber: string): DemoBooking => ({
  ticketNumber,
  lastName: 'Rivera',
});

const withConnection = createRiveraBooking('CONEXI');

export const demoBookings: Readonly<Record<string, DemoBooking | undefined>> = {
  '6/23': createRiveraBooking('VAYVEN'),
  '6/26': createRiveraBooking('FAMILI'),
  '6/27': withConnection,
  '6/28': withConnection,
  '6/29': createRiveraBooking('SEXTET'),
  '6/30': createRiveraBooking('PAGADO'),
  '7/3': createRiveraBooking('BASICO'),
  '7/4': { ticketNumber: 'TITANI', lastName: 'Luna' },
  '7/5': createRiveraBooking('ALTIVA'),
  '7/6': createRiveraBooking('LIGERA'),
  '7/7': createRiveraBooking('SINMAP'),
  '7/10': createRiveraBooking('PARADA'),
  '7/11': createRiveraBooking('EMPRES'),
  '7/12': createRiveraBooking('VISADO'),
  '7/13': createRiveraBooking('CUATRO'),
  '7/14': createRiveraBooking('MUNDOS'),
  '7/15': createRiveraBooking('CANADA'),
  '7/17': createRiveraBooking('HABANA'),
  '7/18': createRiveraBooking('PUENTE'),
  '7/19': createRiveraBooking('FRONTE'),
  '7/20': createRiveraBooking('ESPERA'),
};

export const getDemoBooking = (day: Date): DemoBooking =>
  demoBookings[`${day.getUTCMonth() + 1}/${day.getUTCDate()}`] ?? createRiveraBooking('ABIERT');
