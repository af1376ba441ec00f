import { missingFields } from '../trips/requirements';
import { tripInputs } from './tripPages';
import { alert, localize, show, messagePage, type PageContext, getParam } from './pageContext';

/** Verifies passports and visas before a trip to the USA. */
export function documentsPage(visit: PageContext) {
  const title = localize(visit, 'Verifica tus documentos', 'Have your documents verified');
  const showForm = (problem?: string) => {
    const button = localize(visit, 'Verificar', 'Verify');
    const form = `<section>${alert(problem)}<form method="post">${tripInputs(visit)}<button>${button}</button></form></section>`;
    return show(visit, { title, status: problem ? 404 : 200 }, form);
  };
  if (visit.call.method !== 'POST') return showForm();
  const trip = visit.state.trips.findOrNone(getParam(visit, 'pnr'), getParam(visit, 'lastName'));
  if (!trip) {
    return showForm(
      localize(visit, 'No encontramos esta reservación.', 'We can’t find this booking.'),
    );
  }
  for (const traveler of trip.travellers) {
    traveler.areDocumentsVerified = trip.legs.every(
      (leg) => missingFields(traveler, leg).length === 0,
    );
  }
  const areAllVerified = trip.travellers.every((one) => one.areDocumentsVerified);
  const text = areAllVerified
    ? localize(visit, 'Ya puedes volver a la app.', 'You can go back to the app.')
    : localize(
        visit,
        'Completa el check-in en la app e inténtalo de nuevo.',
        'Complete check-in in the app and try again.',
      );
  const result = areAllVerified
    ? localize(visit, 'Documentos verificados', 'Documents verified')
    : localize(visit, 'Faltan documentos', 'Documents are missing');
  return messagePage(visit, { title: result }, text);
}
