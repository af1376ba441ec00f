/** Amounts of a price as the API gives them; `taxDetails` maps a tax code to its amount. */
export interface CurrencyValue {
  currencyCode?: string;
  base?: number;
  taxDetails?: Record<string, number>;
  totalTax?: number;
  totalLQPoints?: number;
  total?: number;
}

/** A money amount. It holds fields only; an absent record gives an amount without any. */
export class CurrencyValueUIModel implements CurrencyValue {
  readonly currencyCode?: string;
  readonly base?: number;
  readonly taxDetails?: Record<string, number>;
  readonly totalTax?: number;
  readonly totalLQPoints?: number;
  readonly total?: number;

  constructor(record?: CurrencyValue | null) {
    this.currencyCode = record?.currencyCode;
    this.base = record?.base;
    this.taxDetails = record?.taxDetails;
    this.totalTax = record?.totalTax;
    this.totalLQPoints = record?.totalLQPoints;
    this.total = record?.total;
  }
}
