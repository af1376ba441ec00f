import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { Touchable } from '#/components/controls/touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTexts } from '#/components/text';
import { showDate } from '#/models/forms/dateText';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import { change } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';

import { toPassportValues } from '../knownPerson';
import { usePassenger } from '../PassengerContext';
import { useFormValue } from '../useFormContent';

interface Props {
  passports: readonly PassportRecord[];
}

/** The passports that the profile knows, to choose the one for this trip, and a way to a new one. */
export const SavedPassports = ({ passports }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch();
  const { form } = usePassenger();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const number = useFormValue('passportNumber');
  const isNew = passports.every((passport) => passport.number !== number);

  const use = (passport?: PassportRecord) => {
    const values = { ...toPassportValues(passport), savesPassport: !passport };
    Object.entries(values).forEach(([field, value]) => dispatch(change(form, field, value)));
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
            onPress={() => use(passport)}
            style={styles.row}
          >
            <VisualChecked radio checked={isChosen} />
            <View style={styles.words}>
              <Text variant="strong">{name}</Text>
              <Text variant="caption" tone="quiet">
                {`${t('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_EXPIRY')} ${showDate(passport.expirationDate ?? '')}`}
              </Text>
            </View>
          </Touchable>
        );
      })}
      <Link containerStyles={styles.other} onPress={() => use(isNew ? passports[0] : undefined)}>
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
