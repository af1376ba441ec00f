import { cityOf } from '../network/airports';
import { liveFlight, localDeparture } from '../network/live';
import { escapeHtml, htmlPage } from '../web/html';
import type { Pass } from './barcode';

/** The pass as a page that the app prints and shares. */
export function passPage(
  { trip, flight, traveller, seat }: Pass,
  { qrCodeImage, zone }: { qrCodeImage: string; zone: string },
  now: number,
): string {
  const live = liveFlight(flight, now);
  const rows = [
    ['Pasajero', `${traveller.firstName} ${traveller.lastName}`],
    ['Vuelo', `QV ${flight.number}`],
    ['Sale', flight.departure.slice(0, 16).replace('T', ' ')],
    ['Abordaje', localDeparture(flight, live.boardsAt).slice(11, 16)],
    ['Terminal y puerta', `${flight.departureTerminal} · ${flight.gate}`],
    ['Asiento', seat],
    ['Grupo', zone],
    ['Reservación', trip.code],
    ['Boleto', traveller.ticketNumber],
  ];
  const title = `${cityOf(flight.origin, 'es')} a ${cityOf(flight.destination, 'es')}`;
  return htmlPage({
    title,
    content: `<section><table>${rows
      .map(([name, value]) => `<tr><td>${name}</td><td><b>${escapeHtml(value)}</b></td></tr>`)
      .join('')}</table>
    <p><img alt="Código de abordaje" width="220" src="data:image/png;base64,${qrCodeImage}"></p></section>`,
  });
}
