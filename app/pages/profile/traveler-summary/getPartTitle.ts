import type { TranslationKey } from '#/config/texts/translationKeys';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { getPaperPlace, hasPaper, type TravelerPart } from '../shared/travelerParts';

const TEXT = 'NATIVE_PRO_APP_TRAVELDOCS_';

const titles: Record<TravelerPart, TranslationKey> = {
  personal: `${TEXT}MODAL_PAX_INFO`,
  contact: `${TEXT}MODAL_EDIT_CONTACT`,
  emergencyContact: `${TEXT}MODAL_EMERGENCY_CON`,
  passport: `${TEXT}MODAL_EDIT_PASSPORT_ONE`,
  passport2: `${TEXT}MODAL_EDIT_PASSPORT_TWO`,
  visa: `${TEXT}MODAL_EDIT_VISA_ONE`,
  visa2: `${TEXT}MODAL_EDIT_VISA_TWO`,
};

const newPapers: Partial<Record<TravelerPart, TranslationKey>> = {
  passport: `${TEXT}PASSPORT1`,
  passport2: `${TEXT}PASSPORT2`,
  visa: `${TEXT}VISA1`,
  visa2: `${TEXT}VISA2`,
};

/** What the page is called on which a part is filled in. */
export const getPartTitle = (
  part: TravelerPart,
  person: UserProfilePassengerUIModel,
): TranslationKey => {
  const place = getPaperPlace(part);
  return (place && !hasPaper(person, place) && newPapers[part]) || titles[part];
};
