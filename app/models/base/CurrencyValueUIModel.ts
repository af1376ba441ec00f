/** Amounts of a price. `taxDetails` maps tax codes to their amounts. */
export interface CurrencyValue {
  currencyCode?: string;
  base?: number;
  taxDetails?: Record<string, number>;
  totalTax?: number;
  totalLQPoints?: number;
  total?: number;
}

/** An amount of money. Without a record, all fields are undefined. */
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
