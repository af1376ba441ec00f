import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getHasLegTakenOfOrFlown } from './legProgress';

interface ToastQuery {
  allLegs: readonly BookedLegUIModel[];
  tripArrivalCity?: string;
}

export const isRescheduled = (leg?: BookedLegUIModel): boolean =>
  leg !== undefined &&
  (leg.hasSegmentWithScheduleChanged() || leg.hasSegmentWithWK()) &&
  !getHasLegTakenOfOrFlown(leg);

export function getDescriptionToast({
  allLegs,
  tripArrivalCity = '',
}: ToastQuery): string | undefined {
  if (!allLegs.some(isRescheduled)) return undefined;
  const [isOutbound, isReturn] = [isRescheduled(allLegs[0]), isRescheduled(allLegs[1])];
  if (isOutbound && isReturn)
    return TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_ONE);
  if (isReturn) return TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_FOUR);
  return isOutbound && allLegs.length > 1
    ? TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_THREE)
    : TranslateManager.get(TRANSLATION_KEYS.NATIVE_TOAST_DESCRIPTION_TWO, {
        value: tripArrivalCity,
      });
}
