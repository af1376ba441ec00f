import TranslateManager from '#/config/TranslateManager';

import { baggageTypeOptions } from './ancillaryTypes';

export const getBagName = (type?: string | null): string | undefined =>
  TranslateManager.find(`TRANSACT_${baggageTypeOptions[type ?? '']}`);
