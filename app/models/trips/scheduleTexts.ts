import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

import type { BookedLegUIModel } from './BookedLegUIModel';

const CHANGEABLE: readonly (string | undefined)[] = ['SC', 'HK', 'WK'];

interface ToastQuery {
  allLegs: readonly BookedLegUIModel[];
  tripArrivalCity?: string;
}

/** What a trip card says when the airline changed the schedule. */
export function getDescriptionToast({
  allLegs,
  tripArrivalCity = '',
}: ToastQuery): string | undefined {
  const hasChanged = allLegs.some(
    (leg) => leg.hasSegmentWithScheduleChanged() || leg.hasSegmentWithWK(),
  );
  if (!hasChanged) return undefined;

  const [isOutbound, isReturn] = [0, 1].map((place) =>
    CHANGEABLE.includes(allLegs[place]?.segments[0]?.segmentStatus),
  );
  if (isOutbound && isReturn)
    return TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_ONE);
  if (isOutbound) {
    return allLegs.length === 1
      ? TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_TWO, {
          value: tripArrivalCity,
        })
      : TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_THREE);
  }
  return isReturn
    ? TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_FOUR)
    : undefined;
}
