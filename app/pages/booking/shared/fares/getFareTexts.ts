import type { KeyEnding, TranslationKey } from '#/config/texts/translationKeys';
import type { ByFareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';

type Ending = KeyEnding<'NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_'>;

const ENDINGS: ByFareType<Ending> = {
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

/** Where the first flight has the light premium cabin. */
const LIGHT_ENDINGS: ByFareType<Ending> = {
  FIRST_FL: 'ALTIVA_LIGHT',
  FIRST_FF: 'ALTIVA_LIGHT_FLEX',
};

interface FareTexts {
  /** What it is, in a few words. */
  description: TranslationKey;
  /** "Choose Classic" */
  selectLabel: TranslationKey;
}

/** How a fare is offered; nothing for one without a name of its own. */
export function getFareTexts(fareType: string, { segments }: Leg): FareTexts | undefined {
  const ending =
    (segments?.collection[0]?.isAltivaLight && LIGHT_ENDINGS[fareType]) || ENDINGS[fareType];
  return (
    ending && {
      description: `NATIVE_APP_BKN_MODAL_DETAILED_BANNER_${ending}`,
      selectLabel: `NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_${ending}`,
    }
  );
}
