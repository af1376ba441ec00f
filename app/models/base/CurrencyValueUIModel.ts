export interface CurrencyValue {
  currencyCode?: string;
  base?: number;
  taxDetails?: Record<string, number>;
  totalTax?: number;
  totalLQPoints?: number;
  total?: number;
}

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
