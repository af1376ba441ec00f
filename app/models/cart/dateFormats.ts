/**
 * Provides date patterns by storefront code, where the Latin American storefronts share one
 * pattern and a code outside the table gives undefined.
 */
type FormatByStorefront = Readonly<Record<string, string | undefined>>;

const LATIN_STOREFRONTS = ['gt', 'cr', 'pe', 'ec', 'cl', 'do', 'hn', 'pa', 'ni', 'sv'];

/**
 * Spreads `latin` over the whole list: in `SHORT_MONTH_WITH_DAY_YEAR`, `gt` and `pe` both get "DD
 * MMM, YYYY".
 */
const formats = (us: string, eu: string, mx: string, latin: string): FormatByStorefront => ({
  us,
  eu,
  mx,
  ...Object.fromEntries(LATIN_STOREFRONTS.map((storefront) => [storefront, latin])),
});

export const DAY_NUMBER_MONTH = formats('MMM D', 'MMM D', 'D MMM', 'MMM D');
export const SHORT_MONTH_WITH_DAY_YEAR = formats(
  'MMM DD, YYYY',
  'MMM DD, YYYY',
  'DD MMM, YYYY',
  'DD MMM, YYYY',
);
