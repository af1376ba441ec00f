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

interface FareWords {
  /** What it is, in a few words. */
  about: TranslationKey;
  /** "Choose Classic" */
  choose: TranslationKey;
}

/** How a fare is offered; nothing for one without a name of its own. */
export function getFareWords(fareType: string, { segments }: Leg): FareWords | undefined {
  const ending =
    (segments?.collection[0]?.isAltivaLight && LIGHT_ENDINGS[fareType]) || ENDINGS[fareType];
  return (
    ending && {
      about: `NATIVE_APP_BKN_MODAL_DETAILED_BANNER_${ending}`,
      choose: `NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_${ending}`,
    }
  );
}
