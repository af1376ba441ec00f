import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { Touchable } from '#/components/controls/touchable';
import { slopFor } from '#/components/controls/touchable/hitSlop';
import { ScanButton } from '#/components/form/camera/ScanButton';
import {
  type FormContent,
  useFormContent,
  useFormValue,
} from '#/components/form/engine/useFormContent';
import { PersonFields } from '#/components/form/person/PersonFields';
import { renderCheckBox } from '#/components/form/renderFields';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showDate } from '#/models/forms/dateText';
import { findKnownPerson } from '#/models/person/findKnownPerson';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import { asksPassport } from '../completeness';
import { toPassport } from '../knownPerson';
import { usePassenger } from '../PassengerContext';
import { sections } from '../passengerFields';
import { useSections } from '../SectionsContext';
import { FormSection } from './FormSection';
import { SavedPassports } from './SavedPassports';
import { Summary } from './Summary';
import { usePassportScan } from './usePassportScan';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT';

const RESIDENCE = ['passportResidence'] as const;
const FIELDS = [
  'passportNumber',
  'passportIssuer',
  'passportExpiry',
  'passportNationality',
  'passportResidence',
] as const;

const ResidenceHint = () => {
  const t = useTexts();
  return (
    <Text variant="caption" tone="quiet">
      {t('NATIVE_CKI_APP_TRAVELDOCS_PASSPORT_INFO_COUNTRY_RESIDENCE')}
    </Text>
  );
};

interface ScanProps {
  /** Missing where nothing can be scanned. */
  scan?: () => unknown;
}

const PassportFields = ({ scan }: ScanProps) => {
  const t = useTexts();
  return (
    <>
      {scan && <ScanButton label={t('NATIVE_PASSPORT_SCANNER_DETAILS_TITLE')} onPress={scan} />}
      <PersonFields names={FIELDS} />
      <ResidenceHint />
    </>
  );
};

const Help = () => {
  const t = useTexts();
  return (
    <Touchable
      accessibilityLabel={t('NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP')}
      hitSlop={slopFor(22, 18)}
      onPress={() =>
        NavigationService.showModal({
          screen: ScreenNames.MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP,
        })
      }
    >
      <Icon name="QUESTION_FULL" color="GREY" size={18} lineHeight={22} />
    </Touchable>
  );
};

/** Offers to keep in the profile what it does not know yet. */
const KeepInProfile = ({ passports }: { passports: readonly PassportRecord[] }) => {
  const t = useTexts();
  const label = useFormContent(({ values }) => {
    const held = passports.find(({ number }) => number === values.passportNumber);
    // The profile has room for two.
    if (!held) return passports.length < 2 ? 'NATIVE_CKN_APP_PASSPORT_SAVE_DATA' : undefined;
    // Where somebody lives is no part of the passport.
    const { passportResidence: _residence, ...known } = toPassport(held);
    const isKnown = Object.entries(known).every(([field, value]) => values[field] === value);
    return isKnown ? undefined : 'NATIVE_CKN_APP_PASSPORT_UPDATE_DATA';
  });
  return label && renderCheckBox(t(label), 'savesPassport');
};

const Passport = ({ scan }: ScanProps) => {
  const t = useTexts();
  const { traveler } = usePassenger();
  // A passport that was just kept there is known already.
  const person = useSelector((state: RootState) => findKnownPerson(getMember(state), traveler));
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
      {(!isSettled || showsFields) && <PassportFields scan={scan} />}
      {person && <KeepInProfile passports={passports} />}
    </>
  );
};

/** The papers of the traveller, or only where they live when the country of arrival wants no more. */
export const PassportSection = () => {
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const camera = usePassportScan();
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
    <FormSection
      section={sections.PASSPORT_INFO}
      summary={<Summary lines={summarize} />}
      help={hasWholePassport && <Help />}
      onOpen={hasWholePassport ? camera?.explainOnce : undefined}
    >
      {hasWholePassport ? (
        <Passport scan={camera?.scan} />
      ) : (
        <>
          <PersonFields names={RESIDENCE} />
          <ResidenceHint />
        </>
      )}
    </FormSection>
  );
};
