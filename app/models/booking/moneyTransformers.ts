import {
  getFromApiModel,
  getTransformedFromApiModel,
  getTransformedToApiModel,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';

/** Amounts by tax code, such as IVA or TUA (the airport fee). */
export type TaxDetails = Readonly<Record<string, number>>;

type Fees = Readonly<Record<string, number>>;

/** `subTotal` does not include the airport fee (TUA). */
export interface BookingCurrencyValue {
  currencyCode?: string | null;
  base?: number | null;
  equivalentBase?: number | null;
  equivalentTotal?: number | null;
  equivalentCurrencyCode?: string | null;
  fees?: Fees | null;
  taxDetails?: TaxDetails | null;
  totalTax?: number | null;
  total?: number | null;
  subTotal?: number | null;
}

const AMOUNTS = [
  'currencyCode',
  'base',
  'equivalentBase',
  'equivalentTotal',
  'equivalentCurrencyCode',
  'taxDetails',
  'totalTax',
  'total',
  'subTotal',
] as const;

export const TaxDetailsTransformer = {
  fromAPIModel: createReader((record) => record.toJson<TaxDetails>()),
  toAPIModel: (taxDetails: TaxDetails): TaxDetails => taxDetails,
};

export const ItemFeesTransformer = {
  fromAPIModel: createReader((record) => record.toJson<Fees>()),
};

export const CurrencyValueTransformer = {
  fromAPIModel: createReader((record): BookingCurrencyValue => ({
    ...readFields<BookingCurrencyValue>(record, AMOUNTS),
    fees: getTransformedFromApiModel(record, 'fees', ItemFeesTransformer),
    taxDetails: getTransformedFromApiModel(record, 'taxDetails', TaxDetailsTransformer),
  })),

  /** For an amount in plain data, which is not an API record. */
  fromNotRavlinAPIModel: (value: BookingCurrencyValue | null = {}): BookingCurrencyValue | null =>
    value && Object.fromEntries(AMOUNTS.map((name) => [name, value[name]])),

  toAPIModel: (value: BookingCurrencyValue = {}) => ({
    _meta: { class: 'CurrencyValue' },
    ...writeFields(value, AMOUNTS),
    taxDetails: getTransformedToApiModel(value.taxDetails, TaxDetailsTransformer),
  }),
};

interface CartTotal {
  currency: BookingCurrencyValue | null;
  points: number | null;
}

export const TotalTransformer = {
  fromAPIModel: createReader((record): CartTotal => ({
    currency: getTransformedFromApiModel(record, 'currency', CurrencyValueTransformer),
    points: getFromApiModel(record, 'points'),
  })),
};

export interface CartMeta {
  cartId: string | null;
  cartExpirationTimeInSeconds: number | null;
  total: CartTotal | null;
}

export const MetaTransformer = {
  fromAPIModel: createReader((record): CartMeta => ({
    cartId: getFromApiModel(record, 'cartId'),
    cartExpirationTimeInSeconds: getFromApiModel(record, 'cartExpirationTimeInSeconds'),
    total: getTransformedFromApiModel(record, 'total', TotalTransformer),
  })),
};
