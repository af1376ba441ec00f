import TranslateManager from '#/config/TranslateManager';

import type { PickerOption } from './openPicker';

const PURPOSES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

export const getCubanOptionsList = ({ isBooking = false } = {}): PickerOption[] => {
  const purposes = PURPOSES.map((number) => ({
    key: number,
    value: number,
    text: TranslateManager.get(`NATIVE_APP_CUBA_TRAVEL_PURPOSE_${number}`),
  }));
  const none = { key: 0, value: 0, text: TranslateManager.get('NATIVE_APP_BKN_PAX_NOT_BELONG') };
  return isBooking ? [none, ...purposes] : purposes;
};
