import { type Currency, formatMoney, fromPesos } from './money';

export const CHANGE_FEE_IN_PESOS = { domestic: 950, international: 1900 };

export const formatChangeFee = (
  route: keyof typeof CHANGE_FEE_IN_PESOS,
  currency: Currency,
): string => formatMoney(fromPesos(CHANGE_FEE_IN_PESOS[route], currency), currency);
