import { missingFields } from '../trips/requirements';
import { tripInputs } from './tripPages';
import { alert, say, show, tell, type Visit, valueOf } from './visit';

/** Checks passports and visas before a trip to the USA. Whoever lacks papers is told so. */
export function documentsPage(visit: Visit) {
  const title = say(visit, 'Verifica tus documentos', 'Have your documents verified');
  const ask = (problem?: string) => {
    const button = say(visit, 'Verificar', 'Verify');
    const form = `<section>${alert(problem)}<form method="post">${tripInputs(visit)}<button>${button}</button></form></section>`;
    return show(visit, { title, status: problem ? 404 : 200 }, form);
  };
  if (visit.call.method !== 'POST') return ask();
  const trip = visit.world.trips.findOrNone(valueOf(visit, 'pnr'), valueOf(visit, 'lastName'));
  if (!trip) {
    return ask(say(visit, 'No encontramos esta reservación.', 'We can’t find this booking.'));
  }
  for (const traveller of trip.travellers) {
    traveller.areDocumentsVerified = trip.legs.every(
      (leg) => missingFields(traveller, leg).length === 0,
    );
  }
  const areAllVerified = trip.travellers.every((one) => one.areDocumentsVerified);
  const text = areAllVerified
    ? say(visit, 'Ya puedes volver a la app.', 'You can go back to the app.')
    : say(
        visit,
        'Completa el check-in en la app e inténtalo de nuevo.',
        'Complete check-in in the app and try again.',
      );
  const result = areAllVerified
    ? say(visit, 'Documentos verificados', 'Documents verified')
    : say(visit, 'Faltan documentos', 'Documents are missing');
  return tell(visit, { title: result }, text);
}
