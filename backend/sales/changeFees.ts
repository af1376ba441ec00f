export const CHANGE_FEE_IN_PESOS = { domestic: 950, international: 1900 };

const format = (pesos: number): string => `$${pesos.toLocaleString('en-US')} MXN`;

export const CHANGE_FEE_TEXTS = {
  domestic: format(CHANGE_FEE_IN_PESOS.domestic),
  international: format(CHANGE_FEE_IN_PESOS.international),
};
