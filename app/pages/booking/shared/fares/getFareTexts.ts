import type { KeyEnding, TranslationKey } from '#/config/texts/translationKeys';
import type { ByFareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';

type TextSuffix = KeyEnding<'NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_'>;

const TEXT_SUFFIXES: ByFareType<TextSuffix> = {
  COACH_EC: 'BASIC',
  COACH_CL: 'CLASIC',
  COACH_CF: 'CLASIC_FLEX',
  COACH_QV: 'DAZAVI',
  COACH_AF: 'DAZAVI_FLEX',
  FIRST_FL: 'ALTIVA',
  FIRST_FF: 'ALTIVA_FLEX',
  FIRST_PO: 'ALTIVA_ONE',
  FIRST_PF: 'ALTIVA_ONE_FLEX',
};

const ALTIVA_LIGHT_SUFFIXES: ByFareType<TextSuffix> = {
  FIRST_FL: 'ALTIVA_LIGHT',
  FIRST_FF: 'ALTIVA_LIGHT_FLEX',
};

interface FareTexts {
  description: TranslationKey;
  selectLabel: TranslationKey;
}

export function getFareTexts(fareType: string, { segments }: Leg): FareTexts | undefined {
  const suffix =
    (segments?.collection[0]?.isAltivaLight && ALTIVA_LIGHT_SUFFIXES[fareType]) ||
    TEXT_SUFFIXES[fareType];
  return (
    suffix && {
      description: `NATIVE_APP_BKN_MODAL_DETAILED_BANNER_${suffix}`,
      selectLabel: `NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_${suffix}`,
    }
  );
}
