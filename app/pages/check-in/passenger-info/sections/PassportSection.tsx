import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import {
  type FormContent,
  useFormContent,
  useFormValue,
} from '#/components/form/engine/useFormContent';
import { useFormController } from '#/components/form/engine/withForm';
import {
  renderCheckBox,
  renderFormUICountrySelect,
  renderFormUIInputText,
  renderProfileInputDate,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { FormFields } from '#/models/forms/FormFields';
import { showDate } from '#/models/forms/dateText';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { RootState } from '#/store/asyncActions';

import { asksPassport } from '../completeness';
import { toPassportValues } from '../knownPerson';
import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { useSections } from '../SectionsContext';
import { FormSection } from './FormSection';
import { SavedPassports } from './SavedPassports';
import { ScanPassport } from './ScanPassport';
import { Summary } from './Summary';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT';

const Residence = () => {
  const t = useTexts();
  const fields = useFormFields<FormFields['passengerInfo']>();
  return (
    <>
      {renderFormUICountrySelect(
        fields.country(
          'passportResidence',
          t(`${FIELD}_RESIDENCY`),
          t(`${FIELD}_RESIDENCY_PLACEHOLDER`),
        ),
      )}
      <Text variant="caption" tone="quiet">
        {t('NATIVE_CKI_APP_TRAVELDOCS_PASSPORT_INFO_COUNTRY_RESIDENCE')}
      </Text>
    </>
  );
};

/** People seldom hold the passport of a country that is not theirs, or live elsewhere: these follow the issuer. */
const useFollowingCountries = () => {
  const { change, getValues } = useFormController();
  return (issuer: unknown) => {
    const values = getValues();
    if (!values.passportNationality) change('passportNationality', issuer);
    if (!values.passportResidence) change('passportResidence', issuer);
  };
};

const PassportFields = () => {
  const t = useTexts();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const follow = useFollowingCountries();
  return (
    <>
      <Link
        containerStyles={{ minHeight: 44 }}
        onPress={() =>
          NavigationService.showModal({
            screen: ScreenNames.MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP,
          })
        }
      >
        {t('NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP')}
      </Link>
      <ScanPassport />
      {renderFormUIInputText({
        ...fields.text('passportNumber', t(FIELD), t(`${FIELD}_PLACEHOLDER`)),
        maxLength: 15,
        autoCapitalize: 'characters',
        autoCorrect: false,
      })}
      {renderFormUICountrySelect({
        ...fields.country('passportIssuer', t(`${FIELD}_ISSUER`), t(`${FIELD}_ISSUER_PLACEHOLDER`)),
        onChange: follow,
      })}
      {renderProfileInputDate({ name: 'passportExpiry', label: t(`${FIELD}_EXPIRY`) })}
      {renderFormUICountrySelect(
        fields.country(
          'passportNationality',
          t(`${FIELD}_NATIONALITY`),
          t(`${FIELD}_NATIONALITY_PLACEHOLDER`),
        ),
      )}
      <Residence />
    </>
  );
};

/** Offers to keep in the profile what it does not know yet. */
const KeepInProfile = ({ passports }: { passports: readonly PassportRecord[] }) => {
  const t = useTexts();
  const label = useFormContent(({ values }) => {
    const held = passports.find(({ number }) => number === values.passportNumber);
    if (!held) return 'NATIVE_CKN_APP_PASSPORT_SAVE_DATA';
    // Where somebody lives is no part of the passport.
    const { passportResidence: _residence, ...known } = toPassportValues(held);
    const isKnown = Object.entries(known).every(([field, value]) => values[field] === value);
    return isKnown ? undefined : 'NATIVE_CKN_APP_PASSPORT_UPDATE_DATA';
  });
  return label && renderCheckBox(t(label), 'savesPassport');
};

const Passport = () => {
  const t = useTexts();
  const { person } = usePassenger();
  const number = useFormValue('passportNumber');
  const [showsFields, setShowsFields] = useState(false);
  const passports = person?.passports.items ?? [];
  const { missing } = useSections();
  // A saved one that has ended shows what is wrong with it.
  const isSettled =
    passports.some((passport) => passport.number === number) &&
    !missing.includes(sections.PASSPORT_INFO);
  return (
    <>
      {passports.length > 0 && <SavedPassports passports={passports} />}
      {isSettled && (
        <Link underline onPress={() => setShowsFields(!showsFields)}>
          {t(
            showsFields
              ? 'NATIVE_CKN_APP_PASSPORT_HIDDEN_INFO'
              : 'NATIVE_CKN_APP_PASSPORT_SHOW_INFO',
          )}
        </Link>
      )}
      {(!isSettled || showsFields) && <PassportFields />}
      {person && <KeepInProfile passports={passports} />}
    </>
  );
};

/** The papers of the traveller, or only where they live when the country of arrival wants no more. */
export const PassportSection = () => {
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const isRequired = useFormValue('requiredTravelDocument');
  const isHeld = useFormValue('hasTravelDocument');
  const hasWholePassport = asksPassport({
    requiredTravelDocument: isRequired,
    hasTravelDocument: isHeld,
  });

  const summarize = ({ values }: FormContent) => {
    const nameOf = (field: string) =>
      countries.find(({ value }) => value === values[field])?.name ?? '';
    const residence = {
      field: 'passportResidence',
      label: `${FIELD}_RESIDENCY` as const,
      text: nameOf('passportResidence'),
    };
    if (!hasWholePassport) return [residence];
    return [
      { field: 'passportNumber', label: FIELD } as const,
      {
        field: 'passportIssuer',
        label: `${FIELD}_ISSUER` as const,
        text: nameOf('passportIssuer'),
      },
      {
        field: 'passportExpiry',
        label: `${FIELD}_EXPIRY` as const,
        text: showDate(String(values.passportExpiry ?? '')),
      },
      {
        field: 'passportNationality',
        label: `${FIELD}_NATIONALITY` as const,
        text: nameOf('passportNationality'),
      },
      residence,
    ];
  };
  return (
    <FormSection section={sections.PASSPORT_INFO} summary={<Summary lines={summarize} />}>
      {hasWholePassport ? <Passport /> : <Residence />}
    </FormSection>
  );
};
