import type { TranslationKey } from '#/config/texts/translationKeys';

import { type SectionKey, sections } from './passengerFields';

const titles: Record<SectionKey, TranslationKey> = {
  [sections.PASSENGER_INFO]: 'NATIVE_SETTINGS_PASSENGER_DETAILS_PASSENGER_INFORMATION',
  [sections.PASSPORT_INFO]: 'NATIVE_SETTINGS_PASSENGER_DETAILS_PASSPORT_LABEL',
  [sections.ADDITIONAL_DETAILS]: 'NATIVE_PASSENGER_INFO_SECTION_KTN_TITLE',
  [sections.RESIDENCE]: 'NATIVE_MYB_TRAVELER_INSURANCE_LIVING_USA',
  [sections.DESTINATION_INFO]: 'NATIVE_DESTINATION_SECTION_TITLE',
  [sections.EMERGENCY_CONTACT]: 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_NAME',
  [sections.SPECIAL_SERVICES]: 'INIT_APP_SPECIAL_SERVICES',
};

export const getSectionTitle = (section: SectionKey, isToUsa: boolean): TranslationKey =>
  section === sections.DESTINATION_INFO && isToUsa
    ? 'NATIVE_CONTACT_TRACING_DESTINATION_SECTION_TITLE'
    : titles[section];
