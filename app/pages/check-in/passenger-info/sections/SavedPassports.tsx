import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { useFormValue } from '#/components/form/engine/useFormContent';
import { useFormController } from '#/components/form/engine/withForm';
import { Link } from '#/components/controls/link';
import { Touchable } from '#/components/controls/touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { NameAndDetail, useTexts } from '#/components/text';
import { showDate } from '#/models/forms/dateText';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { FormValues } from '#/models/forms/valuePath';
import type { RootState } from '#/store/asyncActions';

import { toPassport } from '../knownPerson';

const pickPassport = (values: FormValues): FormValues =>
  Object.fromEntries(Object.keys(toPassport()).map((field) => [field, values[field]]));

interface Props {
  passports: readonly PassportRecord[];
}

/** The passports that the profile knows, to choose the one for this trip, and a way to a new one. */
export const SavedPassports = ({ passports }: Props) => {
  const t = useTexts();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const { change, getValues } = useFormController();
  const number = useFormValue('passportNumber');
  const isNew = passports.every((passport) => passport.number !== number);
  // What was typed of a new one comes back with it.
  const [typed, setTyped] = useState(toPassport());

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
  return (
    <View accessibilityRole="radiogroup" aria-label={t('NATIVE_CKN_APP_SAVED_PASSPORT')}>
      {passports.map((passport) => {
        const country = countries.find(({ value }) => value === passport.nationality)?.name ?? '';
        const isChosen = passport.number === number;
        const name = `${country} ${passport.number}`;
        return (
          <Touchable
            key={passport.number}
            role="radio"
            aria-checked={isChosen}
            accessibilityLabel={name}
            onPress={() => choose(passport)}
            style={styles.row}
          >
            <VisualChecked radio checked={isChosen} />
            <NameAndDetail
              name={name}
              detail={`${t('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_EXPIRY')} ${showDate(passport.expirationDate ?? '')}`}
              style={styles.words}
            />
          </Touchable>
        );
      })}
      <Link containerStyles={styles.other} onPress={() => (isNew ? remove() : fill(typed))}>
        {t(isNew ? 'NATIVE_CKN_APP_PASSPORT_REMOVE_INFO' : 'NATIVE_CKN_APP_PASSPORT_ADD_OTHER')}
      </Link>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  words: { flex: 1 },
  other: { minHeight: 44 },
});
