import TranslateManager from '#/config/TranslateManager';
import { baggageTypeOptions } from '#/models/cart/ancillaryTypes';

/** Returns the name of a special bag, such as "Golf clubs", or undefined for other products. */
export const getBagName = (type?: string | null): string | undefined =>
  TranslateManager.find(`TRANSACT_${baggageTypeOptions[type ?? '']}`);
