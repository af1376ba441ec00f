import { formatDay, type Language, type LocalizedText } from '../content/language';
import { getCityName } from '../network/airports';
import { formatFlightNumber } from '../network/flight';
import { liveFlight, localDeparture } from '../network/liveFlight';
import { escapeHtml, htmlPage } from '../web/html';
import type { BoardingPass } from './barcode';

interface PassPageOptions {
  qrCodeImage: string;
  zone: string;
  language: Language;
  origin: string;
}

export function passPage(
  { trip, flight, passenger, seat }: BoardingPass,
  { qrCodeImage, zone, language, origin }: PassPageOptions,
  now: number,
): string {
  const live = liveFlight(flight, now);
  const departure = localDeparture(flight, live.departsAt);
  const rows: [LocalizedText, string][] = [
    [{ es: 'Pasajero', en: 'Passenger' }, `${passenger.firstName} ${passenger.lastName}`],
    [{ es: 'Vuelo', en: 'Flight' }, formatFlightNumber(flight)],
    [
      { es: 'Salida', en: 'Departs' },
      `${formatDay(departure, language)} · ${departure.slice(11, 16)}`,
    ],
    [{ es: 'Abordaje', en: 'Boarding' }, localDeparture(flight, live.boardsAt).slice(11, 16)],
    [
      { es: 'Terminal y puerta', en: 'Terminal and gate' },
      `${flight.departureTerminal} · ${flight.gate}`,
    ],
    [{ es: 'Asiento', en: 'Seat' }, seat || '-'],
    [{ es: 'Grupo', en: 'Group' }, zone],
    [{ es: 'Reservación', en: 'Booking' }, trip.code],
    [{ es: 'Boleto', en: 'Ticket' }, passenger.ticketNumber],
  ];
  const [from, to] = [
    getCityName(flight.origin, language),
    getCityName(flight.destination, language),
  ];
  const code = { es: 'Código de abordaje', en: 'Boarding code' }[language];
  return htmlPage({
    language,
    origin,
    title: `${from} ${{ es: 'a', en: 'to' }[language]} ${to}`,
    content: `<section><table>${rows
      .map(
        ([name, value]) =>
          `<tr><td>${name[language]}</td><td><b>${escapeHtml(value)}</b></td></tr>`,
      )
      .join('')}</table>
    <p><img alt="${code}" width="220" src="data:image/png;base64,${qrCodeImage}"></p></section>`,
  });
}
