interface Market {
  currency?: string;
  code?: string;
}

interface MarketStore {
  getState(): {
    language: { language: string };
    storefront: {
      storefront: string | null | undefined;
      storefrontConfig:
        Readonly<Record<string, Readonly<Record<string, Market | undefined>>>> | null | undefined;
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
    locale: storefront === 'eu' ? `${language}-ES` : `${language}-${storefront.toUpperCase()}`,
    currency: market?.currency || CURRENCY_BY_STOREFRONT[storefront] || 'USD',
  };
};

const formats = new Map<string, Intl.NumberFormat>();

/** Making a format costs far more than using it. */
const formatFor = (locale: string, digits: number): Intl.NumberFormat => {
  const key = `${locale}/${digits}`;
  const held = formats.get(key);
  if (held) return held;
  const format = new Intl.NumberFormat(locale, {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
    useGrouping: true,
  });
  formats.set(key, format);
  return format;
};

/** These markets write the prices of a list without cents. */
const WITHOUT_CENTS = ['mx', 'eu'];

const formatNumber = (
  amount: number | null | undefined,
  isSum = false,
  { locale, storefront } = read(),
) => {
  const hasCents = isSum || !WITHOUT_CENTS.includes(storefront);
  return formatFor(locale, hasCents ? 2 : 0).format(amount ?? 0);
};

export const MessageFormat = {
  setStore: (next: MarketStore): void => {
    store = next;
  },

  /**
   * An amount as this market writes it: money with its symbol, points without. Sums that must add
   * up on the screen show their cents everywhere, prices of a list only where the market does.
   */
  formatCurrency: (
    amount: number | null | undefined,
    isSum = false,
    isCurrency = true,
    locale?: string,
  ): string => {
    if (!isCurrency) return formatFor(locale ?? read().locale, 0).format(amount ?? 0);
    const market = read();
    const number = formatNumber(Math.abs(amount ?? 0), isSum, {
      ...market,
      locale: locale ?? market.locale,
    });
    return `${(amount ?? 0) < 0 ? '-' : ''}${MessageFormat.getCurrencySymbol()}${number}`;
  },

  /** An amount with its currency, which stay on one line: "$1,240 MXN". */
  formatPrice: (
    amount: number | null | undefined,
    currencyCode?: string | null,
    isSum = false,
  ): string => {
    const money = MessageFormat.formatCurrency(amount, isSum);
    return currencyCode ? `${money}\u00a0${currencyCode}` : money;
  },

  formatPoints: (points: number | null | undefined): string =>
    MessageFormat.formatCurrency(points, false, false),

  formatNumber: (amount: number | null | undefined): string => formatNumber(amount),

  getCurrencySymbol: (): string => (read().currency === 'EUR' ? '€' : '$'),

  getCurrency: (): string => read().currency,
};
