import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonFlat } from '#/components/controls/button-flat';
import { useFormValue } from '#/components/form/engine/useFormContent';
import { useFormController } from '#/components/form/engine/withForm';
import { Link } from '#/components/controls/link';
import { NameAndDetail, Text, useTexts } from '#/components/text';
import { showDate } from '#/models/forms/dateText';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { FormValues } from '#/models/forms/valuePath';
import type { RootState } from '#/store/asyncActions';

import { ChoiceCard } from '../ChoiceCard';
import { toPassport } from '../knownPerson';

const pickPassport = (values: FormValues): FormValues =>
  Object.fromEntries(Object.keys(toPassport()).map((field) => [field, values[field]]));

interface Props {
  passports: readonly PassportRecord[];
}

/** The passport of this trip: one of those that the profile knows, or a new one. */
export const SavedPassports = ({ passports }: Props) => {
  const t = useTexts();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const { change, getValues } = useFormController();
  const number = useFormValue('passportNumber');
  const isNew = passports.every((passport) => passport.number !== number);
  // What was typed of a new one comes back with it.
  const [typed, setTyped] = useState(toPassport());
  const [isChoosing, setChoosing] = useState(false);

  const fill = (values: FormValues) =>
    Object.entries({ ...values, savesPassport: false }).forEach(([field, value]) =>
      change(field, value),
    );
  const choose = (passport: PassportRecord) => {
    if (isNew) setTyped(pickPassport(getValues()));
    fill(toPassport(passport));
  };
  const remove = () => {
    setTyped(toPassport());
    fill(toPassport(passports[0]));
  };
  const nameOf = (passport: PassportRecord) => {
    const country = countries.find(({ value }) => value === passport.nationality)?.name;
    return {
      passport,
      name: [country, passport.number].filter(Boolean).join(' '),
      detail: `${t('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_EXPIRY')} ${showDate(passport.expirationDate ?? '')}`,
    };
  };
  const chosen = passports.find((passport) => passport.number === number);
  return (
    <View style={styles.choice}>
      {chosen && (
        <View>
          <Text variant="caption" tone="quiet">
            {t('NATIVE_CKN_APP_SAVED_PASSPORT')}
          </Text>
          <NameAndDetail {...nameOf(chosen)} />
        </View>
      )}
      {(isNew || passports.length > 1) && (
        <ButtonFlat icon="PLUS" isFullWidth={false} onPress={() => setChoosing(true)}>
          {t('NATIVE_PASSENGER_PASSPORTS_INFO_USE_DATA')}
        </ButtonFlat>
      )}
      <Link containerStyles={styles.other} onPress={() => (isNew ? remove() : fill(typed))}>
        {t(isNew ? 'NATIVE_CKN_APP_PASSPORT_REMOVE_INFO' : 'NATIVE_CKN_APP_PASSPORT_ADD_OTHER')}
      </Link>
      {isChoosing && (
        <ChoiceCard
          title={t('NATIVE_OVERLAY_SAVED_PASSENGER_PASSPORTS_INFO_TITLE')}
          icon="PRIORITY_WORLD"
          items={passports.map(nameOf)}
          onChoose={({ passport }) => choose(passport)}
          onClose={() => setChoosing(false)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  choice: { alignItems: 'flex-start', gap: 8 },
  other: { minHeight: 44 },
});
