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
import { sections } from '../passengerFields';
import { useSections } from '../SectionsContext';

const NO_PASSPORTS: readonly PassportRecord[] = [];

/** The passports that the profile knows of the traveller, and the one with which they go on this trip. */
export const useSavedPassports = () => {
  const { traveler } = usePassenger();
  const { setOpenSection } = useSections();
  const { change, form, getValues, isChanged, setNotes } = useFormController();
  // A passport that was just kept there is known already.
  const passports = useProfilePassenger(traveler)?.passports.items;
  const saved = passports ?? NO_PASSPORTS;
  const chosen = useSelector((state: RootState) => findSavedPassport(saved, getForm(state, form)));
  // The new passport while a saved one stands in the form, and the other way round.
  const [other, setOther] = useState(toPassportValues());

  const fill = (passport: FormValues) => {
    const values = getValues();
    const { passportResidence: residence, passportNationality: former } = values;
    // Where somebody lives may have been known before, and does not change with the passport.
    const isKnown =
      !isEmpty(residence) && !(residence === former && isChanged('passportResidence'));
    const filled = { ...passport, ...(isKnown && { passportResidence: residence }) };
    setNotes({ formerPassportNumber: asText(passport.passportNumber), savesPassport: false });
    for (const [field, value] of Object.entries(filled)) change(field, value);
    return Object.fromEntries(
      Object.keys(toPassportValues()).map((field) => [field, values[field]]),
    );
  };
  return {
    /** Missing for a traveller whom the profile doesn't know. */
    passports,
    hasSeveral: saved.length > 1,
    /** Missing while a new passport stands in the form. */
    chosen,
    selectPassport: (passport: PassportRecord) => {
      const former = fill(toPassportValues(passport));
      if (!chosen) setOther(former);
    },
    addNew: () => {
      if (chosen) setOther(fill(other));
      setOpenSection(sections.PASSPORT_INFO);
    },
    removeNew: () => {
      fill(isEmpty(other.passportNumber) ? toPassportValues(saved[0]) : other);
      setOther(toPassportValues());
      setOpenSection(null);
    },
  };
};

export type PassportsControl = ReturnType<typeof useSavedPassports>;
