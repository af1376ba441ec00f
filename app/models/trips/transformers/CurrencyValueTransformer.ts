/*
 * Converts money amounts between server records and CurrencyValue data. Cart amounts are written
 * from a UI model, while the two UATP functions share one writer that takes plain values. Rounding
 * happens only on reading, so the writers send numbers as they get them.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { CurrencyValueUIModel, type CurrencyValue } from '#/models/base/CurrencyValueUIModel';

import { expectModel } from './expectModel';

/**
 * Spread into each written amount. The copy is shallow, so all of them share this one _meta
 * object; don't change it in a result.
 */
const CURRENCY_VALUE = { _meta: { class: 'CurrencyValue' } };

export const CartCurrencyValueTransformer = {
  fromAPIModel: (record: BaseModel): CurrencyValue => ({
    currencyCode: record.get<string>('currencyCode'),
    base: roundToCents(record.get('base')),
    taxDetails: record.record('taxDetails')?.toJson<Record<string, number>>() ?? {},
    totalTax: roundToCents(record.get('totalTax')),
    totalLQPoints: roundToCents(record.get('totalLQPoints')),
    total: roundToCents(record.get('total')),
  }),

  // Sends total even if it is 0, but a base or totalTax of 0 or NaN is falsy and left out.
  // totalLQPoints is read but not sent.
  toAPIModel: (amount: CurrencyValueUIModel) => {
    expectModel(amount, CurrencyValueUIModel, 'Expecting a CurrencyValue UI model.');
    const { currencyCode, total, base, taxDetails, totalTax } = amount;
    return {
      ...CURRENCY_VALUE,
      currencyCode,
      total,
      ...(base && { base }),
      ...(taxDetails && { taxDetails }),
      ...(totalTax && { totalTax }),
    };
  },

  toAPIModelUATP: ({ paymentAmount }: { paymentAmount: CurrencyValue }) =>
    writeGiftCardAmount(paymentAmount),

  toAPIModelUATPUpgrade: (amount: CurrencyValue) => writeGiftCardAmount(amount),
};

/**
 * Here total is optional as well: an amount with total 0 is written without it.
 */
const writeGiftCardAmount = ({ currencyCode, total, base, taxDetails }: CurrencyValue) => ({
  ...CURRENCY_VALUE,
  ...(currencyCode && { currencyCode }),
  ...(total && { total }),
  ...(base && { base }),
  ...(taxDetails && { taxDetails }),
});

/**
 * Rounds to two decimals, halves up. Moves the decimal point in the text, because 1.005 * 100 is
 * 100.49999999999999. Returns NaN if the amount is missing or not a number.
 */
export function roundToCents(amount: unknown): number {
  // 1.005 becomes the text '1.005e+2', which is 100.5; that rounds to 101, and '101e-2' gives
  // 1.01.
  const cents = Math.round(Number(`${amount}e+2`));
  return Number(`${cents}e-2`);
}
