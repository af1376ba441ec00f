import type { KeyEnding, TranslationKey } from '#/config/texts/translationKeys';
import type { ByFareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';

interface Endings {
  name: KeyEnding<'NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_'>;
  cabin: KeyEnding<'NATIVE_APP_BKN_MODAL_DETAILED_TITLE_AMENITIES_'>;
}

const ENDINGS: ByFareType<Endings> = {
  COACH_EC: { name: 'BASIC', cabin: 'MAIN' },
  COACH_CL: { name: 'CLASIC', cabin: 'MAIN' },
  COACH_CF: { name: 'CLASIC_FLEX', cabin: 'MAIN' },
  COACH_QV: { name: 'DAZAVI', cabin: 'MAIN' },
  COACH_AF: { name: 'DAZAVI_FLEX', cabin: 'MAIN' },
  FIRST_FL: { name: 'ALTIVA', cabin: 'ALTIVA' },
  FIRST_FF: { name: 'ALTIVA_FLEX', cabin: 'ALTIVA' },
  FIRST_PO: { name: 'ALTIVA_ONE', cabin: 'ALTIVA_ONE' },
  FIRST_PF: { name: 'ALTIVA_ONE_FLEX', cabin: 'ALTIVA_ONE' },
};

/** Where the first flight has the light premium cabin. */
const LIGHT_ENDINGS: ByFareType<Endings> = {
  FIRST_FL: { name: 'ALTIVA_LIGHT', cabin: 'ALTIVA_LIGHT' },
  FIRST_FF: { name: 'ALTIVA_LIGHT_FLEX', cabin: 'ALTIVA_LIGHT' },
};

interface FareWords {
  /** What it is, in a few words. */
  about: TranslationKey;
  /** "Choose Classic" */
  choose: TranslationKey;
  /** Stands over what there is on board. */
  onBoard: TranslationKey;
}

/** How a fare is offered; nothing for one without a name of its own. */
export function getFareWords(fareType: string, { segments }: Leg): FareWords | undefined {
  const endings =
    (segments?.collection[0]?.isAltivaLight && LIGHT_ENDINGS[fareType]) || ENDINGS[fareType];
  return (
    endings && {
      about: `NATIVE_APP_BKN_MODAL_DETAILED_BANNER_${endings.name}`,
      choose: `NATIVE_APP_BKN_MODAL_DETAILED_CONFIRMATION_${endings.name}`,
      onBoard: `NATIVE_APP_BKN_MODAL_DETAILED_TITLE_AMENITIES_${endings.cabin}`,
    }
  );
}
