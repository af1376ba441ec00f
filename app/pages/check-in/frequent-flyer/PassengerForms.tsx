import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { withForm } from '#/components/form/engine/withForm';
import {
  renderCheckBox,
  renderFormUIFFProgram,
  renderFormUIInputText,
} from '#/components/form/renderFields';
import { type FieldValidator, isEmpty } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { PASSENGERS_FREQUENT_FLYER_FORM_ID } from '#/models/booking/formIds';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import { getAtPath } from '#/models/forms/valuePath';

import { toEntryName } from './entries';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    passengerFrequentFlyer: `traveler_${string}.${'name' | 'number' | 'specialServiceAvailable'}`;
  }
}

interface Props {
  cart: CartPNR;
  isManageBooking: boolean;
}

/** The rule of the programme that the booking holds, or else of the one that is chosen here. */
const numberOf =
  (traveler: BookedTraveler): FieldValidator =>
  (value, values = {}) => {
    if (isEmpty(value)) return undefined;
    const frequentFlyerProgram =
      traveler.frequentFlyerProgram || getAtPath(values, `${toEntryName(traveler)}.name`);
    return fieldValidators.frequentFlyerNumber(value, { ...values, frequentFlyerProgram });
  };

const Known = ({ label, value }: { label: string; value: string }) => (
  <View>
    <Text variant="caption" tone="quiet">
      {label}
    </Text>
    <Text>{value}</Text>
  </View>
);

interface PassengerProps {
  traveler: BookedTraveler;
  place: string;
  isManageBooking: boolean;
  /** Who is checked in already can only read. */
  isReadOnly: boolean;
}

const Passenger = ({ traveler, place, isManageBooking, isReadOnly }: PassengerProps) => {
  const t = useTexts();
  const dispatch = useDispatch();
  const { frequentFlyerProgram: program, frequentFlyerNumber: number } = traveler;
  const entry = toEntryName(traveler);
  const programLabel = t('NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_FF_PROGRAM');
  const numberLabel = t('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FREQUENT_FLYER_NUMBER');
  const programName = program
    ? t(`TRANSACT_${FrequentFlyerProgramCopyIds[program]}` as TranslationKey)
    : '';
  return (
    <Card style={styles.passenger}>
      <View>
        <Text variant="caption" tone="quiet">{`${t('NATIVE_FFPAGE_PAX')} ${place}`}</Text>
        <Text variant="title" level={2}>
          {traveler.getTravelerName()}
        </Text>
      </View>
      {program || isReadOnly
        ? programName !== '' && <Known label={programLabel} value={programName} />
        : renderFormUIFFProgram({
            formId: PASSENGERS_FREQUENT_FLYER_FORM_ID,
            dispatch,
            name: `${entry}.name`,
            label: programLabel,
            placeholder: t('NATIVE_FFPAGE_PROGRAM_PLACEHOLDER'),
            icon: 'ARROW_DOWN',
          })}
      {number || isReadOnly
        ? number && <Known label={numberLabel} value={number} />
        : renderFormUIInputText({
            name: `${entry}.number`,
            label: numberLabel,
            placeholder: t('NATIVE_FFPAGE_NUMBER_PLACEHOLDER'),
            validate: numberOf(traveler),
          })}
      {!isManageBooking &&
        !isReadOnly &&
        renderCheckBox(
          t('NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST'),
          `${entry}.specialServiceAvailable`,
          false,
          false,
          Boolean(traveler.specialServiceAvailable),
        )}
    </Card>
  );
};

const Passengers = ({ cart, isManageBooking }: Props) => {
  const t = useTexts();
  const travelers = cart.getAllTravelers().toArray();
  return (
    <FormScrollView contentContainerStyle={styles.list}>
      {travelers.map((traveler, index) => (
        <Passenger
          key={traveler.id}
          traveler={traveler}
          place={`${index + 1}/${travelers.length}`}
          isManageBooking={isManageBooking}
          isReadOnly={index >= cart.travelerInfo.size}
        />
      ))}
      {!isManageBooking && (
        <Text variant="caption" tone="quiet">
          {t('NATIVE_CKN_APP_SSWHEELCHAIR_DISCLAIMER')}
        </Text>
      )}
    </FormScrollView>
  );
};

export const PassengerForms = withForm<Props>({ form: PASSENGERS_FREQUENT_FLYER_FORM_ID })(
  Passengers,
);

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16, paddingBottom: 40 },
  passenger: { gap: 12 },
});
