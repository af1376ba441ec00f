interface MarketSettings {
  currency?: string;
  code?: string;
}

interface MarketStore {
  getState(): {
    language: { language: string };
    storefront: {
      storefront: string | null | undefined;
      storefrontConfig:
        | Readonly<Record<string, Readonly<Record<string, MarketSettings | undefined>>>>
        | null
        | undefined;
    };
  };
}

/** Where a storefront's settings are not loaded yet, its money is still known. */
const CURRENCY_BY_STOREFRONT: Readonly<Record<string, string>> = { mx: 'MXN', eu: 'EUR' };

let store: MarketStore | undefined;

const read = () => {
  const state = store?.getState();
  const language = state?.language.language ?? 'es';
  const storefront = state?.storefront.storefront ?? 'mx';
  const market = state?.storefront.storefrontConfig?.[storefront]?.[language];
  return {
    storefront,
    currency: market?.currency || CURRENCY_BY_STOREFRONT[storefront] || 'USD',
  };
};

const formats = new Map<number, Intl.NumberFormat>();

/**
 * In every language and market a comma stands between the thousands and a point before the cents, so that nobody
 * reads a price as another one. Making a format costs far more than using it.
 */
const getNumberFormat = (digits: number): Intl.NumberFormat => {
  const held = formats.get(digits);
  if (held) return held;
  const format = new Intl.NumberFormat('en-US', {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  });
  formats.set(digits, format);
  return format;
};

/** These markets write the prices of a list without cents. */
const WITHOUT_CENTS = ['mx', 'eu'];

/** Rounds what the amount is to the computer: 1.005 lies just below half a cent. */
const round = (amount: number, digits: number): number =>
  digits === 0 ? Math.round(amount) : Number(amount.toFixed(digits));

const formatNumber = (amount: number | null | undefined, isSum = false, sign = '') => {
  const digits = isSum || !WITHOUT_CENTS.includes(read().storefront) ? 2 : 0;
  const rounded = round(amount ?? 0, digits);
  return `${rounded < 0 ? '-' : ''}${sign}${getNumberFormat(digits).format(Math.abs(rounded))}`;
};

const POUNDS_PER_KILOGRAM = 2.2046;
const CENTIMETERS_PER_INCH = 2.54;
const WEIGHT = /(\d+)(\s)kg\b/g;
const LENGTH = /(\d+(?: × \d+)*)(\s)cm\b/g;

export const MessageFormat = {
  setStore: (next: MarketStore): void => {
    store = next;
  },

  /**
   * An amount as this market writes it: money with its symbol, points without. Sums that must add
   * up on the screen show their cents everywhere, prices of a list only where the market does.
   */
  formatCurrency: (amount: number | null | undefined, isSum = false, isCurrency = true): string => {
    if (!isCurrency) return getNumberFormat(0).format(amount ?? 0);
    return formatNumber(amount, isSum, MessageFormat.getCurrencySymbol());
  },

  /** An amount with its currency, which stay on one line: "$1,240 MXN". It may be that of another market. */
  formatPrice: (
    amount: number | null | undefined,
    currencyCode?: string | null,
    isSum = false,
  ): string => {
    const symbol = MessageFormat.getCurrencySymbol(currencyCode || undefined);
    const money = formatNumber(amount, isSum, symbol);
    return currencyCode ? `${money}\u00a0${currencyCode}` : money;
  },

  formatPoints: (points: number | null | undefined): string =>
    MessageFormat.formatCurrency(points, false, false),

  formatNumber: (amount: number | null | undefined): string => formatNumber(amount),

  /** For markets that part the thousands by points: "1.234.567". */
  formatNumberWithDots: (value: number): string =>
    String(value).replace(/\d(?=(\d{3})+(?!\d))/g, '$&.'),

  /** Words are written in kilograms and centimetres. The United States read them in pounds and inches. */
  formatMeasures: (text: string): string => {
    if (read().storefront !== 'us') return text;
    const toInches = (length: string) => String(Math.round(Number(length) / CENTIMETERS_PER_INCH));
    return text
      .replace(
        WEIGHT,
        (_, weight: string, space: string) =>
          `${Math.floor(Number(weight) * POUNDS_PER_KILOGRAM)}${space}lb`,
      )
      .replace(
        LENGTH,
        (_, lengths: string, space: string) => `${lengths.replace(/\d+/g, toInches)}${space}in`,
      );
  },

  getCurrencySymbol: (currency = read().currency): string => (currency === 'EUR' ? '€' : '$'),

  getCurrency: (): string => read().currency,
};
