import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { useFormController } from '#/components/form/engine/withForm';
import { renderFormUIFFProgram, renderFormUIInputText } from '#/components/form/renderFields';
import { getNormalizer } from '#/components/form/text/useTypedText';
import { type FieldValidator, isEmpty } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { FrequentFlyerProgramCopyIds } from '#/models/forms/frequentFlyerPrograms';
import { getAtPath } from '#/models/forms/valuePath';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { PassengerCard } from '../shared/PassengerCard';
import { type Entries, toEntryName } from './entries';
import { WheelchairCheckbox, WheelchairRequestNotice } from './Wheelchair';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    passengerFrequentFlyer: `traveler_${string}.${'name' | 'number' | 'specialServiceAvailable'}`;
  }
}

interface Props {
  leg: BookedLegUIModel;
  cart: CartPNR;
  isManageBooking: boolean;
  editableEntries: Entries;
}

const createNumberValidator =
  (traveler: BookedTraveler): FieldValidator =>
  (value, values = {}) => {
    const selected = getAtPath(values, `${toEntryName(traveler)}.name`);
    if (isEmpty(value) && !selected) return 'TRANSACT_PAX_VALIDATION_FFP_INVALID';
    const frequentFlyerProgram = selected || traveler.frequentFlyerProgram;
    return fieldValidators.frequentFlyerNumber(value, { ...values, frequentFlyerProgram });
  };

/** The server does not accept a number without its program. */
const createProgramValidator =
  (traveler: BookedTraveler): FieldValidator =>
  (program, values = {}) =>
    isEmpty(program) && !isEmpty(getAtPath(values, `${toEntryName(traveler)}.number`))
      ? 'TRANSACT_PAX_VALIDATION_FFP_NOT_SELECTED'
      : undefined;

const ReadOnlyField = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.known}>
    <Text variant="caption" tone="secondary">
      {label}
    </Text>
    <Text>{value}</Text>
  </View>
);

interface PassengerProps {
  traveler: BookedTraveler;
  position: string;
  isManageBooking: boolean;
  isReadOnly: boolean;
  isNumberEditable: boolean;
}

const Passenger = (props: PassengerProps) => {
  const { traveler, position, isManageBooking, isReadOnly, isNumberEditable } = props;
  const t = useTranslations();
  const { change } = useFormController();
  const { frequentFlyerProgram: program, frequentFlyerNumber: number } = traveler;
  const entry = toEntryName(traveler);
  const programLabel = t('NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_FF_PROGRAM');
  const numberLabel = t('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FREQUENT_FLYER_NUMBER');
  const programName = program
    ? t(`TRANSACT_${FrequentFlyerProgramCopyIds[program]}` as TranslationKey)
    : '';
  return (
    <PassengerCard name={traveler.getFullName()} position={position}>
      {(program && !isNumberEditable) || isReadOnly
        ? programName !== '' && <ReadOnlyField label={programLabel} value={programName} />
        : renderFormUIFFProgram({
            name: `${entry}.name`,
            label: programLabel,
            placeholder: t('NATIVE_FFPAGE_PROGRAM_PLACEHOLDER'),
            icon: 'ARROW_DOWN',
            validate: createProgramValidator(traveler),
            onChange: (selected) => {
              if (!selected) change(`${entry}.number`, '');
            },
          })}
      {(number && !isNumberEditable) || isReadOnly
        ? number && <ReadOnlyField label={numberLabel} value={number} />
        : renderFormUIInputText({
            name: `${entry}.number`,
            label: numberLabel,
            placeholder: t('NATIVE_FFPAGE_NUMBER_PLACEHOLDER'),
            validate: createNumberValidator(traveler),
            normalizeText: getNormalizer('frequentFlyerNumber'),
          })}
      {!isManageBooking && !isReadOnly && <WheelchairCheckbox traveler={traveler} />}
    </PassengerCard>
  );
};

export const PassengerForms = memo(({ leg, cart, isManageBooking, editableEntries }: Props) => {
  const travelers = cart.getAllTravelers().toArray();
  return (
    <FormScrollView contentContainerStyle={styles.list}>
      {travelers.map((traveler, index) => (
        <Passenger
          key={traveler.id}
          traveler={traveler}
          position={`${index + 1}/${travelers.length}`}
          isManageBooking={isManageBooking}
          isNumberEditable={toEntryName(traveler) in editableEntries}
          isReadOnly={index >= cart.travelerInfo.size}
        />
      ))}
      {!isManageBooking && <WheelchairRequestNotice leg={leg} travelers={travelers} />}
    </FormScrollView>
  );
});

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16, paddingBottom: 40 },
  known: { paddingBottom: 16 },
});
