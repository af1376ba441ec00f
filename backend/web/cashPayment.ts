import { toRecord, toText } from '../jsonRecords';
import { htmlResponse } from '../server/responses';
import type { Endpoint } from '../server/endpoints';
import { escapeHtml, htmlPage } from './html';

export const CASH_PAYMENT_FORM = `<section><h2>A shop's till</h2><p class="quiet">Whoever chose cash in the app pays here, with one of the numbers that they got.</p><form method="post" action="/till"><label for="reference">Reference number</label><input id="reference" name="reference" inputmode="numeric" required><button>Pay in cash</button></form></section>`;

export const cashPaymentEndpoint: Endpoint = {
  method: 'POST',
  path: '/till',
  access: 'open',
  handler: ({ body }, { trips }) => {
    const trip = trips.findHoldByReference(toText(toRecord(body).reference).trim());
    if (!trip) {
      const title = 'No booking waits for this payment';
      return htmlResponse(htmlPage({ title, language: 'en', content: CASH_PAYMENT_FORM }), 404);
    }
    trips.markAsPaid(trip);
    const content = `<section><p>Booking <code>${escapeHtml(trip.code)}</code> is paid for.</p></section>`;
    return htmlResponse(htmlPage({ title: 'Paid', language: 'en', content }));
  },
};
