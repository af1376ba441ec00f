import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { useFormController } from '#/components/form/engine/withForm';
import { asText, isEmpty } from '#/components/form/validation/fieldValidator';
import { useTranslations } from '#/components/text';
import { PASSENGER_DETAILS_FORM_ID } from '#/models/booking/formIds';
import { isDirty } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { getProfilePassengers } from '#/models/person/findProfilePassenger';
import { isShareable, GROUP_KEY_FIELDS, getFieldGroup } from '#/models/person/fieldGroups';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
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

/**
 * False for an unchecked checkbox, too: saved data never unchecks a box that the traveler has
 * checked.
 */
const hasValue = (value: unknown): boolean => value !== false && !isEmpty(value);

/** Adds the values of fields whose whole group is empty. */
const addMissingGroups = (values: FormValues, others: FormValues): FormValues => {
  const filledGroups = Object.keys(values)
    .filter((name) => hasValue(values[name]))
    .map(getFieldGroup);
  const missing = Object.entries(others).filter(
    ([name]) => !filledGroups.includes(getFieldGroup(name)),
  );
  return { ...values, ...Object.fromEntries(missing) };
};

/**
 * Returns the details that the guest has entered last in the settings, even if they were not saved.
 */
const getGuestDetails = ({ form, kx }: RootState): FormValues => {
  const enteredForm = form[PASSENGER_DETAILS_FORM_ID];
  return enteredForm && isDirty(enteredForm) ? enteredForm.values : kx.storedForm.passengerDetail;
};

export const SavedDataButton = () => {
  const t = useTranslations();
  const { change, getValues, setNotes } = useFormController();
  const { lockedFields, traveler, country } = usePassenger();
  const member = useSelector(getMember);
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const guestDetails = useSelector(getGuestDetails);
  const filledValues = useRef<FormValues>({});
  if (!member && isEmpty(guestDetails)) return null;

  /**
   * Fills the form with saved data. The `guessed` field is only an assumption, and never replaces
   * an entered value.
   */
  const fill = (savedValues: FormValues, guessed?: string) => {
    const currentValues = getValues();
    const isFilled = (name: string) =>
      !isEmpty(currentValues[name]) && currentValues[name] === filledValues.current[name];
    const replacedGroups = GROUP_KEY_FIELDS.filter(
      (name) => !isEmpty(savedValues[name]) || isFilled(name),
    ).map(getFieldGroup);
    for (const [name, value] of Object.entries(savedValues)) {
      const isInReplacedGroup = replacedGroups.includes(getFieldGroup(name));
      const isOfPreviousPerson = isFilled(name) && !isShareable(name);
      const shouldReplace = hasValue(value) || isInReplacedGroup || isOfPreviousPerson;
      const isEntered = name === guessed && !isEmpty(currentValues[name]) && !isOfPreviousPerson;
      if (!lockedFields.includes(name) && shouldReplace && !isEntered) change(name, value);
    }
    if (savedValues.passportNumber)
      setNotes({ formerPassportNumber: asText(savedValues.passportNumber) });
    filledValues.current = { ...filledValues.current, ...savedValues };
  };
  /** Members may have saved details on this device before they joined. */
  const getSavedValues = (person: UserProfilePassengerUIModel) => {
    const values = toTravelerValues(person, { member, country });
    return person === member?.passengerData && canBeSamePerson(person, guestDetails)
      ? addMissingGroups(values, toGuestValues(guestDetails, getValues()))
      : values;
  };
  const options = getProfilePassengers(member).map((person) => ({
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
            ? setIsPickerOpen(true)
            : fill(
                pickShareableValues(
                  traveler,
                  guestDetails,
                  toGuestValues(guestDetails, getValues()),
                ),
              )
        }
      >
        {t('NATIVE_PASSENGER_INFO_USE_DATA')}
      </ButtonFlat>
      {isPickerOpen && (
        <OptionPickerOverlay
          title={t('NATIVE_OVERLAY_SAVED_PASSENGER_INFO_TITLE')}
          icon="PASSENGER_INFO"
          items={options}
          onSelect={({ person }) =>
            fill(
              pickShareableValues(traveler, person, getSavedValues(person)),
              isResidenceGuessed(person) ? 'passportResidence' : undefined,
            )
          }
          onClose={() => setIsPickerOpen(false)}
        />
      )}
    </>
  );
};
