/*
 * Defines the codes of frequent flyer programs and builds the options for choosing one. Each code
 * leads to the ID of a text, which is looked up whenever the list is requested.
 */
import TranslateManager from '#/config/TranslateManager';

export const FrequentFlyerProgramCodes = {
  AEROFLOT: 'SU',
  AEROLINEAS: 'AR',
  AEROMAR: 'VW',
  NORVANE: 'QV',
  CLUB_ALTIVA_CORPORATE: 'QVC',
  ALASKA: 'AS',
  ALITALIA: 'AZ',
  AVIANCA_BRASIL: 'O6',
  CHINA_EASTERN: 'MU',
  CHINA_SOUTHERN: 'CZ',
  CHINA: 'CI',
  COPA: 'CM',
  CZECH: 'OK',
  DELTA: 'DL',
  EUROPA: 'UX',
  FRANCE: 'AF',
  GARUDA: 'GA',
  GOL: 'G3',
  KENYA: 'KQ',
  KLM: 'KL',
  KOREAN: 'KE',
  MIDDLE_EAST: 'ME',
  SAUDIA: 'SV',
  TAROM: 'RO',
  VIETNAM: 'VN',
  WESTJET: 'WS',
  XIAMEN: 'MF',
} as const;

type ProgramName = keyof typeof FrequentFlyerProgramCodes;

/**
 * Two names do not follow the pattern in which DELTA gives "FFP_DELTA".
 */
const getCopyId = (name: ProgramName): string => {
  if (name === 'CLUB_ALTIVA_CORPORATE') {
    return 'PAX_CORPORATE_NUMBER';
  }
  return name === 'CHINA' ? 'FFP_CHINA_AIRLINES' : `FFP_${name}`;
};

const programNames = Object.keys(FrequentFlyerProgramCodes) as ProgramName[];

/**
 * Keyed by code, so two programs with the same code would leave only the later one.
 */
export const FrequentFlyerProgramCopyIds: Readonly<Record<string, string>> = Object.fromEntries(
  programNames.map((name) => [FrequentFlyerProgramCodes[name], getCopyId(name)]),
);

export interface LabeledOption {
  key: string;
  value: string;
  label: string;
}

export const getFFPOptionList = (): LabeledOption[] => {
  const { NORVANE, DELTA } = FrequentFlyerProgramCodes;
  const codes = Object.keys(FrequentFlyerProgramCopyIds);
  // These two are placed right after "none", so they are removed here to avoid duplicates. A
  // program without a text shows its code.
  const others = codes.filter((code) => code !== NORVANE && code !== DELTA);
  return [
    { key: 'none', value: 'none', label: TranslateManager.get('NATIVE_NONE_VALUE') },
    ...[NORVANE, DELTA, ...others].map((code) => ({
      key: code,
      value: code,
      label: TranslateManager.find(`TRANSACT_${FrequentFlyerProgramCopyIds[code]}`) ?? code,
    })),
  ];
};
