/** Many servers send these texts as numbers if they consist of digits. */
const TEXTS: ReadonlySet<string> = new Set([
  'aircraftType',
  'arrivalTerminal',
  'boardingGate',
  'boardingTerminal',
  'cardCode',
  'departureTerminal',
  'marketingFlightCode',
  'operatingFlightCode',
  'referenceNumber',
]);

/** Names of amounts of money and points. Many servers send them as texts, such as "648.00". */
const AMOUNT =
  /^(balance$|base$|points|price|total)|^(coach|highest|lowest|original).*Price$|(Amount|Base|Difference|Points|Tax|Total)$/;

const AMOUNTS_BY_CODE: ReadonlySet<string> = new Set([
  'fees',
  'priceTaxTUA',
  'taxDetails',
  'taxDetailsRefundable',
  'totalFeesForPassengersType',
  'totalTaxDetailsForPassengersType',
]);

const isNumeric = (text: string): boolean => text.trim() !== '' && !Number.isNaN(Number(text));

/**
 * Gives the fields of an API response the types that the models expect. Changes the document itself,
 * because a search response has thousands of fields.
 */
export function convertFields<Document>(document: Document, hasOnlyAmounts = false): Document {
  if (typeof document !== 'object' || document === null) return document;
  const fields = document as Record<string, unknown>;
  for (const name of Object.keys(fields)) {
    const value = fields[name];
    if (typeof value === 'object') {
      convertFields(value, AMOUNTS_BY_CODE.has(name));
    } else if (typeof value === 'number') {
      if (TEXTS.has(name)) fields[name] = String(value);
    } else if (typeof value === 'string' && isNumeric(value)) {
      if (hasOnlyAmounts || AMOUNT.test(name)) fields[name] = Number(value);
    }
  }
  return document;
}
