import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useFormController } from '#/components/form/engine/withForm';
import { asText, isEmpty } from '#/components/form/validation/fieldValidator';
import type { FormValues } from '#/models/forms/valuePath';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import { getForm } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';

import { useProfilePassenger } from '../../shared/useProfilePassenger';
import { findSavedPassport, toPassportValues } from '../profileFormValues';
import { usePassenger } from '../PassengerContext';

const NO_PASSPORTS: readonly PassportRecord[] = [];

export const useSavedPassports = () => {
  const { traveler } = usePassenger();
  const { change, form, getValues, isChanged, setNotes } = useFormController();
  const passports = useProfilePassenger(traveler)?.passports.items;
  const saved = passports ?? NO_PASSPORTS;
  const selectedPassport = useSelector((state: RootState) =>
    findSavedPassport(saved, getForm(state, form)),
  );
  const [otherValues, setOtherValues] = useState(toPassportValues());

  const fillForm = (passport: FormValues) => {
    const values = getValues();
    const { passportResidence: residence, passportNationality: previousNationality } = values;
    // A country of residence that was known before does not change with the passport.
    const isKnown =
      !isEmpty(residence) && !(residence === previousNationality && isChanged('passportResidence'));
    const newValues = { ...passport, ...(isKnown && { passportResidence: residence }) };
    setNotes({ formerPassportNumber: asText(passport.passportNumber), savesPassport: false });
    for (const [field, value] of Object.entries(newValues)) change(field, value);
    return Object.fromEntries(
      Object.keys(toPassportValues()).map((field) => [field, values[field]]),
    );
  };
  return {
    passports,
    hasSeveral: saved.length > 1,
    selectedPassport,
    selectPassport: (passport: PassportRecord) => {
      const previousValues = fillForm(toPassportValues(passport));
      if (!selectedPassport) setOtherValues(previousValues);
    },
    addNew: () => {
      if (selectedPassport) setOtherValues(fillForm(otherValues));
    },
    removeNew: () => {
      fillForm(isEmpty(otherValues.passportNumber) ? toPassportValues(saved[0]) : otherValues);
      setOtherValues(toPassportValues());
    },
  };
};

export type PassportsControl = ReturnType<typeof useSavedPassports>;
