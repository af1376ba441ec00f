import TranslateManager from '#/config/TranslateManager';

import type { PickerOption } from './openPicker';

const PURPOSES = 12;

/** The purposes for which the law lets people travel to Cuba. */
export const getCubanOptionsList = (): PickerOption[] =>
  Array.from({ length: PURPOSES }, (_, index) => ({
    key: index + 1,
    value: index + 1,
    text: TranslateManager.get(`NATIVE_APP_CUBA_TRAVEL_PURPOSE_${index + 1}`),
  }));
