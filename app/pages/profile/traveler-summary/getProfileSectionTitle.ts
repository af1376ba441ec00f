import type { TranslationKey } from '#/config/texts/translationKeys';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { getDocumentSlot, hasDocument, type ProfileSection } from '../shared/profileSections';

const TEXT_PREFIX = 'NATIVE_PRO_APP_TRAVELDOCS_';

const titles: Record<ProfileSection, TranslationKey> = {
  personal: `${TEXT_PREFIX}MODAL_PAX_INFO`,
  contact: `${TEXT_PREFIX}MODAL_EDIT_CONTACT`,
  emergencyContact: `${TEXT_PREFIX}MODAL_EMERGENCY_CON`,
  passport: `${TEXT_PREFIX}MODAL_EDIT_PASSPORT_ONE`,
  passport2: `${TEXT_PREFIX}MODAL_EDIT_PASSPORT_TWO`,
  visa: `${TEXT_PREFIX}MODAL_EDIT_VISA_ONE`,
  visa2: `${TEXT_PREFIX}MODAL_EDIT_VISA_TWO`,
};

const newDocumentTitles: Partial<Record<ProfileSection, TranslationKey>> = {
  passport: `${TEXT_PREFIX}PASSPORT1`,
  passport2: `${TEXT_PREFIX}PASSPORT2`,
  visa: `${TEXT_PREFIX}VISA1`,
  visa2: `${TEXT_PREFIX}VISA2`,
};

export const getProfileSectionTitle = (
  section: ProfileSection,
  person: UserProfilePassengerUIModel,
): TranslationKey => {
  const slot = getDocumentSlot(section);
  return (slot && !hasDocument(person, slot) && newDocumentTitles[section]) || titles[section];
};
