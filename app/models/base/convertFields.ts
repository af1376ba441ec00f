/** Many servers send these texts as numbers if they consist of digits. */
const TEXTS: ReadonlySet<string> = new Set([
  'aircraftType',
  'arrivalTerminal',
  'boardingGate',
  'boardingTerminal',
  'departureTerminal',
  'marketingFlightCode',
  'operatingFlightCode',
]);

/** Many servers send these amounts of money or points as texts, such as "648.00". */
const AMOUNTS: ReadonlySet<string> = new Set([
  'balance',
  'base',
  'coachPrice',
  'coachPricePoints',
  'discountTotal',
  'equivalentBase',
  'equivalentTotal',
  'highestCoachPrice',
  'highestCoachPricePoints',
  'highestDaZaviPrice',
  'highestDaZaviPricePoints',
  'highestExitRowPrice',
  'highestExitRowPricePoints',
  'highestFirstClassPrice',
  'highestFirstClassPricePoints',
  'highestPreferedPrice',
  'highestPreferedPricePoints',
  'lowestExitRowPrice',
  'lowestExitRowPricePoints',
  'lowestPreferedPrice',
  'lowestPreferedPricePoints',
  'minimumInstallmentAmount',
  'monthlyAmount',
  'points',
  'pointsToNextTier',
  'price',
  'pricePoints',
  'qualificablePoints',
  'subTotal',
  'total',
  'totalBaseForPassengersType',
  'totalFlightAndFeesForPassengersType',
  'totalForPassengersType',
  'totalLQPoints',
  'totalTax',
  'totalTaxForPassengersType',
  'upsellDifference',
]);

const AMOUNTS_BY_CODE: ReadonlySet<string> = new Set([
  'fees',
  'priceTaxTUA',
  'taxDetails',
  'taxDetailsRefundable',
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
    } else if (typeof value === 'string' && (hasOnlyAmounts || AMOUNTS.has(name))) {
      if (isNumeric(value)) fields[name] = Number(value);
    }
  }
  return document;
}
