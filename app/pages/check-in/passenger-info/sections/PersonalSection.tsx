import { useEffect } from 'react';
import { View } from 'react-native';

import { getPartLabel, getPartOrder } from '#/components/form/dates/dateParts';
import { type FormContent, useFormValue } from '#/components/form/engine/useFormContent';
import { useFormController } from '#/components/form/engine/withForm';
import { KeyboardTypes } from '#/components/form/keyboard-types';
import {
  renderFormUIDateInput,
  renderFormUIFFProgram,
  renderFormUIInputPhone,
  renderFormUIInputText,
  renderSelectableGroup,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { PhoneFormValue } from '#/models/cart/transformPhoneData';
import type { FormFields } from '#/models/forms/FormFields';
import { showDate } from '#/models/forms/dateText';
import {
  FrequentFlyerProgramCodes,
  FrequentFlyerProgramCopyIds,
} from '#/models/forms/frequentFlyerPrograms';

import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { FormSection } from './FormSection';
import { Summary } from './Summary';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_';

const GENDERS = { M: 'TRANSACT_PAX_MALE', F: 'TRANSACT_PAX_FEMALE' } as const;

const toPhoneText = (phone: PhoneFormValue | undefined): string =>
  phone?.phoneNumber ? `(${phone.isoCode ?? ''}) ${phone.phoneNumber}` : '';

const summarize =
  (asksContact: boolean) =>
  ({ values }: FormContent) => {
    const { phone, gender, dateOfBirth, frequentFlyerProgram: program } = values;
    const programName =
      `TRANSACT_${FrequentFlyerProgramCopyIds[String(program)]}` as TranslationKey;
    return [
      asksContact && { field: 'email', label: `${FIELD}EMAIL` as const },
      asksContact && {
        field: 'phone',
        label: `${FIELD}CONTACT_NUMBER` as const,
        text: toPhoneText(phone as PhoneFormValue),
      },
      {
        field: 'gender',
        label: `${FIELD}GENDER_LABEL` as const,
        text: gender && TranslateManager.get(GENDERS[gender === 'F' ? 'F' : 'M']),
      },
      {
        field: 'dateOfBirth',
        label: `${FIELD}BIRTHDAY` as const,
        text: showDate(String(dateOfBirth ?? '')),
      },
      Boolean(program) && {
        field: 'frequentFlyerNumber',
        label: programName,
      },
    ];
  };

/** A number belongs to its programme: it goes when another one is chosen, unless it was typed already. */
const useNumberOfProgramme = (program: unknown) => {
  const { change, getValues } = useFormController();
  useEffect(() => {
    if (!program && getValues().frequentFlyerNumber) change('frequentFlyerNumber', '');
  }, [program, change, getValues]);
};

const Fields = ({ asksContact }: { asksContact: boolean }) => {
  const t = useTexts();
  const { lockedFields, traveler, facts } = usePassenger();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const program = useFormValue('frequentFlyerProgram');
  useNumberOfProgramme(program);
  const isFree = (name: string) => !lockedFields.includes(name);
  const isKnown = 'email' in traveler && traveler.email && traveler.phones?.items.length;
  const dateFormat = getPartOrder().map(getPartLabel).join('/');

  return (
    <>
      {lockedFields.length > 0 && (
        <View style={{ marginBottom: 16 }}>
          <Summary
            lines={(content) =>
              summarize(false)(content).filter((line) => line && !isFree(line.field))
            }
          />
        </View>
      )}
      {asksContact && isKnown && (
        <Notice title={t('NATIVE_PASSENGER_DETAILS_CONFIRMATION_BANNER_TITLE')}>
          {t('NATIVE_PASSENGER_DETAILS_CONFIRMATION_BANNER_DESCRIPTION')}
        </Notice>
      )}
      {isFree('gender') &&
        renderSelectableGroup(t(`${FIELD}GENDER_LABEL`), 'gender', [
          { key: 'M', value: 'M', label: t(GENDERS.M) },
          { key: 'F', value: 'F', label: t(GENDERS.F) },
        ])}
      {asksContact &&
        renderFormUIInputText({
          ...fields.text('email', t(`${FIELD}EMAIL`), t(`${FIELD}EMAIL_PLACEHOLDER`)),
          maxLength: 50,
          keyboardType: KeyboardTypes.EMAIL_ADDRESS,
          autoCapitalize: 'none',
        })}
      {asksContact &&
        renderFormUIInputPhone(
          fields.phone(
            'phone',
            t(`${FIELD}CONTACT_NUMBER`),
            t(`${FIELD}EMERGENCY_CONTACT_PHONE_PLACEHOLDER`),
          ),
        )}
      {isFree('dateOfBirth') &&
        renderFormUIDateInput(fields.text('dateOfBirth', t(`${FIELD}BIRTHDAY`), dateFormat))}
      {!facts.isInfant &&
        isFree('frequentFlyerProgram') &&
        renderFormUIFFProgram(
          fields.picker(
            'frequentFlyerProgram',
            t(`${FIELD}FREQUENT_FLYER_NUMBER_TITLE`),
            t(`${FIELD}FREQUENT_FLYER_NUMBER_TITLE_PLACEHOLDER`),
          ),
        )}
      {Boolean(program) &&
        isFree('frequentFlyerNumber') &&
        renderFormUIInputText({
          ...fields.text(
            'frequentFlyerNumber',
            t(`${FIELD}FREQUENT_FLYER_NUMBER`),
            t(`${FIELD}FREQUENT_FLYER_NUMBER_PLACEHOLDER`),
          ),
          keyboardType:
            program === FrequentFlyerProgramCodes.DELTA
              ? KeyboardTypes.DEFAULT
              : KeyboardTypes.NUMERIC,
        })}
    </>
  );
};

/** Who the traveller is and how to reach them. What the booking knows is settled. */
export const PersonalSection = () => {
  const { facts } = usePassenger();
  const asksContact = !facts.isInfant && !facts.isManageBooking;
  return (
    <FormSection
      section={sections.PASSENGER_INFO}
      summary={<Summary lines={summarize(asksContact)} />}
    >
      <Fields asksContact={asksContact} />
    </FormSection>
  );
};
