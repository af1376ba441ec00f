import { MARKETS, REGIONS_TRANSLATION_KEY } from '../cart/markets';

const regions: Readonly<Record<string, keyof typeof REGIONS_TRANSLATION_KEY | undefined>> = {
  [MARKETS.DOMESTIC]: 'DOMESTIC',
  [MARKETS.TRANSBORDER]: 'TRANSBORDER',
  [MARKETS.CENTROAMERICA_CARIBE]: 'CAM_CAR',
  [MARKETS.SUDAMERICA_ASIA]: 'SUDAMERICA',
  [MARKETS.EUROPA]: 'EUROPA',
};

/** The region of a market, from which text keys are built. */
export const getRegionTranslationKey = (
  market?: string | null,
): keyof typeof REGIONS_TRANSLATION_KEY => regions[market ?? ''] ?? 'ASIA';
