import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

const UPGRADES: Readonly<Record<string, TranslationKey | undefined>> = {
  PREFERRED_UPGRADE: 'NATIVE_SEAT_SELECTION_TITLE_PREFERRED',
  DAZAVI_UPGRADE: 'NATIVE_SEAT_SELECTION_TITLE_QV_PLUS',
  EXIT_ROW_UPGRADE: 'NATIVE_BOOKING_SEAT_SUMMARY_NAME_UPSELL_EMERGENCY',
  FIRST_UPGRADE: 'NATIVE_SEAT_SELECTION_TITLE_FIRST_CLASS',
  ALTIVA_UPGRADE: 'NATIVE_SEAT_SELECTION_TITLE_FIRST_CLASS',
  COACH_UPGRADE: 'NATIVE_SEAT_SELECTION_TITLE_COACH',
  SEATMAP_SEAT_CHOICE_DEFAULT_TYPE: 'NATIVE_SEAT_SELECTION_TITLE_DEFAULT',
};

export const getUpgradeName = (upgradeType: string): string => {
  const key = UPGRADES[upgradeType];
  return key ? TranslateManager.get(key) : '';
};
