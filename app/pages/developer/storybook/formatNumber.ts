/**
 * Puts commas between groups of three: 1234567 gives 1,234,567; null gives 0.
 */
export const formatNumber = (amount?: number | string | null): string =>
  amount ? String(amount).replace(/(\d)(?=(\d{3})+(?!\d))/g, '$1,') : '0';
