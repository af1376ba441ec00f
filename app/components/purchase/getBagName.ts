import TranslateManager from '#/config/TranslateManager';
import { baggageTypeOptions } from '#/models/cart/ancillaryTypes';

/** What a bag is called by its product code, such as "Golf clubs"; nothing for other products. */
export const getBagName = (type?: string | null): string | undefined =>
  TranslateManager.find(`TRANSACT_${baggageTypeOptions[type ?? '']}`);
