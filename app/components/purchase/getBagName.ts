import TranslateManager from '#/config/TranslateManager';
import { baggageTypeOptions } from '#/models/cart/ancillaryTypes';

export const getBagName = (type?: string | null): string | undefined =>
  TranslateManager.find(`TRANSACT_${baggageTypeOptions[type ?? '']}`);
