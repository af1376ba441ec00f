/*
 * Checks whether the travellers of a booking have given all the details their legs require. A GET
 * shows the form; a POST finds the trip, notes the result on each traveller and tells the visitor
 * whether to return to the app or finish check-in first.
 */
import { missingFields } from '../trips/requirements';
import { tripInputs } from './tripPages';
import {
  errorAlert,
  localize,
  renderPage,
  messagePage,
  type PageContext,
  getParam,
} from './pageContext';

export function documentsPage(context: PageContext) {
  const title = localize(context, 'Verifica tus documentos', 'Verify your documents');
  // A problem makes this a 404, because the only one reported here is a booking that wasn't found.
  const showForm = (problem?: string) => {
    const button = localize(context, 'Verificar', 'Verify');
    const form = `<section>${errorAlert(problem)}<form method="post">${tripInputs(context)}<button>${button}</button></form></section>`;
    return renderPage(context, { title, status: problem ? 404 : 200 }, form);
  };
  if (context.request.method !== 'POST') return showForm();
  const trip = context.state.trips.findTrip(
    getParam(context, 'pnr'),
    getParam(context, 'lastName'),
  );
  if (!trip) {
    return showForm(
      localize(context, 'No encontramos esta reservación.', "We can't find this booking."),
    );
  }
  // The result is stored on the trip's own travellers, so it outlasts this request. Each POST
  // works it out anew for all legs, and a traveller verified before can lose the mark.
  for (const traveler of trip.travellers) {
    traveler.areDocumentsVerified = trip.legs.every(
      (leg) => missingFields(traveler, leg).length === 0,
    );
  }
  const areAllVerified = trip.travellers.every((traveler) => traveler.areDocumentsVerified);
  const text = areAllVerified
    ? localize(context, 'Ya puedes volver a la app.', 'You can go back to the app.')
    : localize(
        context,
        'Completa el check-in en la app e inténtalo de nuevo.',
        'Complete check-in in the app and try again.',
      );
  const result = areAllVerified
    ? localize(context, 'Documentos verificados', 'Documents verified')
    : localize(context, 'Faltan documentos', 'Documents are missing');
  return messagePage(context, { title: result }, text);
}
