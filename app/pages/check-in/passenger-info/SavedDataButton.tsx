import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { useFormController } from '#/components/form/engine/withForm';
import { asText, isEmpty } from '#/components/form/validation/fieldValidator';
import { useTranslations } from '#/components/text';
import { PASSENGER_DETAILS_FORM_ID } from '#/models/booking/formIds';
import { isDirty } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { getProfilePassengers } from '#/models/person/findProfilePassenger';
import { isShareable, GROUP_KEY_FIELDS, getFieldGroup } from '#/models/person/fieldGroups';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import { OptionPickerOverlay } from './OptionPickerOverlay';
import {
  pickShareableValues,
  isResidenceGuessed,
  toGuestValues,
  toTravelerValues,
} from './profileFormValues';
import { usePassenger } from './PassengerContext';

/** A box that the record leaves open takes no tick away. */
const hasValue = (value: unknown): boolean => value !== false && !isEmpty(value);

/** A guest's own details: what was typed last, also when it was not saved. */
const getGuestDetails = ({ form, kx }: RootState): FormValues => {
  const typed = form[PASSENGER_DETAILS_FORM_ID];
  return typed && isDirty(typed) ? typed.values : kx.storedForm.passengerDetail;
};

/** Fills the form with what the member's profile, or a guest's own details, tell. */
export const SavedDataButton = () => {
  const t = useTranslations();
  const { change, getValues, setNotes } = useFormController();
  const { lockedFields, traveler, country } = usePassenger();
  const member = useSelector(getMember);
  const [isChoosing, setChoosing] = useState(false);
  const ownDetails = useSelector(getGuestDetails);
  // By the choices so far. Whoever is chosen next gets none of it but how to be reached.
  const filled = useRef<FormValues>({});
  if (!member && isEmpty(ownDetails)) return null;

  /** What is only guessed takes the place of nothing that is told. */
  const fill = (known: FormValues, guessed?: string) => {
    const held = getValues();
    const isFilled = (name: string) => !isEmpty(held[name]) && held[name] === filled.current[name];
    const whole = GROUP_KEY_FIELDS.filter((name) => !isEmpty(known[name]) || isFilled(name)).map(
      getFieldGroup,
    );
    for (const [name, value] of Object.entries(known)) {
      const comesAsWhole = whole.includes(getFieldGroup(name));
      const isOfAnother = isFilled(name) && !isShareable(name);
      const isNews = hasValue(value) || comesAsWhole || isOfAnother;
      const isTold = name === guessed && !isEmpty(held[name]) && !isOfAnother;
      if (!lockedFields.includes(name) && isNews && !isTold) change(name, value);
    }
    if (known.passportNumber) setNotes({ formerPassportNumber: asText(known.passportNumber) });
    filled.current = { ...filled.current, ...known };
  };
  const people = getProfilePassengers(member).map((person) => ({
    person,
    name: person.displayName || person.getFullName(),
  }));
  return (
    <>
      <ButtonFlat
        icon="PLUS"
        isFullWidth={false}
        onPress={() =>
          member
            ? setChoosing(true)
            : fill(
                pickShareableValues(traveler, ownDetails, toGuestValues(ownDetails, getValues())),
              )
        }
      >
        {t('NATIVE_PASSENGER_INFO_USE_DATA')}
      </ButtonFlat>
      {isChoosing && (
        <OptionPickerOverlay
          title={t('NATIVE_OVERLAY_SAVED_PASSENGER_INFO_TITLE')}
          icon="PASSENGER_INFO"
          items={people}
          onSelect={({ person }) =>
            fill(
              pickShareableValues(traveler, person, toTravelerValues(person, { member, country })),
              isResidenceGuessed(person) ? 'passportResidence' : undefined,
            )
          }
          onClose={() => setChoosing(false)}
        />
      )}
    </>
  );
};
