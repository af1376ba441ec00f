import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import Link from '#/components/controls/link/Link';
import { NameAndDetail, Text, useTranslations } from '#/components/text';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { RootState } from '#/store/asyncActions';

import { OptionPickerOverlay } from '../OptionPickerOverlay';
import { sections } from '../passengerFields';
import { useSections } from '../SectionsContext';
import type { PassportsControl } from './useSavedPassports';

export const AddPassport = ({ passports = [], addNew }: PassportsControl) => {
  const t = useTranslations();
  const { setOpenSection } = useSections();
  const add = () => {
    addNew();
    setOpenSection(sections.PASSPORT_INFO);
  };
  return passports.length > 0 ? (
    <ButtonFlat icon="PLUS" isFullWidth={false} style={styles.add} onPress={add}>
      {t('NATIVE_CKN_APP_PASSPORT_ADD_OTHER')}
    </ButtonFlat>
  ) : null;
};

export const SavedPassports = (saved: PassportsControl) => {
  const { passports = [], hasSeveral, selectedPassport, selectPassport, removeNew } = saved;
  const t = useTranslations();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const { setOpenSection } = useSections();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  if (selectedPassport ? !hasSeveral : passports.length === 0) return null;

  const remove = () => {
    removeNew();
    setOpenSection(null);
  };
  const describe = (passport: PassportRecord) => ({
    passport,
    name: passport.number ?? '',
    detail: countries.find(({ value }) => value === passport.nationality)?.name,
  });
  return (
    <View style={styles.choice}>
      {selectedPassport && (
        <View>
          <Text variant="caption" tone="secondary">
            {t('NATIVE_CKN_APP_SAVED_PASSPORT')}
          </Text>
          <NameAndDetail {...describe(selectedPassport)} />
        </View>
      )}
      <ButtonFlat icon="PLUS" isFullWidth={false} onPress={() => setIsPickerOpen(true)}>
        {t('NATIVE_PASSENGER_PASSPORTS_INFO_USE_DATA')}
      </ButtonFlat>
      {!selectedPassport && (
        <Link containerStyles={styles.other} onPress={remove}>
          {t('NATIVE_CKN_APP_PASSPORT_REMOVE_INFO')}
        </Link>
      )}
      {isPickerOpen && (
        <OptionPickerOverlay
          title={t('NATIVE_OVERLAY_SAVED_PASSENGER_PASSPORTS_INFO_TITLE')}
          icon="PRIORITY_WORLD"
          items={passports.map(describe)}
          onSelect={({ passport }) => selectPassport(passport)}
          onClose={() => setIsPickerOpen(false)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  choice: { alignItems: 'flex-start', gap: 8 },
  other: { minHeight: 44 },
  add: { marginTop: 12 },
});
