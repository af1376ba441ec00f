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

const CURRENCY_BY_STOREFRONT: Readonly<Record<string, string>> = { mx: 'MXN', eu: 'EUR' };

let store: MarketStore | undefined;

const getMarket = () => {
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
 * Every language and market has the comma between thousands and the point before cents, so that no
 * price is misread. Formats are cached, because creating one takes far longer than using it.
 */
const getNumberFormat = (digits: number): Intl.NumberFormat => {
  const cached = formats.get(digits);
  if (cached) return cached;
  const format = new Intl.NumberFormat('en-US', {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  });
  formats.set(digits, format);
  return format;
};

const STOREFRONTS_WITHOUT_CENTS = ['mx', 'eu'];

/**
 * `toFixed` rounds the exact binary value: 1.005 is slightly below half a cent, and becomes 1.00.
 */
const round = (amount: number, digits: number): number =>
  digits === 0 ? Math.round(amount) : Number(amount.toFixed(digits));

interface MoneyOptions {
  /** Shows cents also in markets that otherwise round prices, so that sums on the screen add up. */
  alwaysShowsCents?: boolean;
}

const formatNumber = (
  amount: number | null | undefined,
  { alwaysShowsCents = false, sign = '' }: MoneyOptions & { sign?: string } = {},
) => {
  const digits =
    alwaysShowsCents || !STOREFRONTS_WITHOUT_CENTS.includes(getMarket().storefront) ? 2 : 0;
  const rounded = round(amount ?? 0, digits);
  return `${rounded < 0 ? '-' : ''}${sign}${getNumberFormat(digits).format(Math.abs(rounded))}`;
};

const POUNDS_PER_KILOGRAM = 2.2046;
const CENTIMETERS_PER_INCH = 2.54;
const WEIGHT_PATTERN = /(\d+)(\s)kg\b/g;
const LENGTH_PATTERN = /(\d+(?: × \d+)*)(\s)cm\b/g;

export const MessageFormat = {
  setStore: (newStore: MarketStore): void => {
    store = newStore;
  },

  formatCurrency: (amount: number | null | undefined, options?: MoneyOptions): string =>
    formatNumber(amount, { ...options, sign: MessageFormat.getCurrencySymbol() }),

  /**
   * Formats an amount with its currency code, such as "$1,240 MXN", and keeps them on one line. The
   * currency may be that of another market.
   */
  formatPrice: (
    amount: number | null | undefined,
    currencyCode?: string | null,
    options?: MoneyOptions,
  ): string => {
    const sign = MessageFormat.getCurrencySymbol(currencyCode || undefined);
    const money = formatNumber(amount, { ...options, sign });
    return currencyCode ? `${money}\u00a0${currencyCode}` : money;
  },

  formatPoints: (points: number | null | undefined): string =>
    getNumberFormat(0).format(points ?? 0),

  formatNumber: (amount: number | null | undefined, options?: MoneyOptions): string =>
    formatNumber(amount, options),

  formatNumberWithDots: (value: number): string =>
    String(value).replace(/\d(?=(\d{3})+(?!\d))/g, '$&.'),

  formatMeasures: (text: string): string => {
    if (getMarket().storefront !== 'us') return text;
    const toInches = (length: string) => String(Math.round(Number(length) / CENTIMETERS_PER_INCH));
    return text
      .replace(
        WEIGHT_PATTERN,
        (_, weight: string, space: string) =>
          `${Math.floor(Number(weight) * POUNDS_PER_KILOGRAM)}${space}lb`,
      )
      .replace(
        LENGTH_PATTERN,
        (_, lengths: string, space: string) => `${lengths.replace(/\d+/g, toInches)}${space}in`,
      );
  },

  getCurrencySymbol: (currency = getMarket().currency): string => (currency === 'EUR' ? '€' : '$'),

  getCurrency: (): string => getMarket().currency,
};
