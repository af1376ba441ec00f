import { useState } from 'react';
import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { ScanButton } from '#/components/form/camera/ScanButton';
import {
  type FormSnapshot,
  useFormSelector,
  useFormValue,
} from '#/components/form/engine/useFormSelector';
import { useFormController } from '#/components/form/engine/withForm';
import { FormInputCheckbox } from '#/components/form/FormInputCheckbox';
import { PersonFields } from '#/components/form/person/PersonFields';
import { ResidenceHint } from '#/components/form/person/ResidenceHint';
import { useTranslations } from '#/components/text';
import { formatLongDate } from '#/models/forms/dateText';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import { getForm } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';

import { HelpButton } from '../../shared/HelpButton';
import { needsPassportFields, isPassportSectionFilled } from '../completeness';
import { getPassportSaveAction } from '../savePassportToProfile';
import { personFields, sections } from '../passengerFields';
import { useSections } from '../SectionsContext';
import { FormSection } from './FormSection';
import { AddPassport, SavedPassports } from './SavedPassports';
import { SectionSummary } from './SectionSummary';
import { usePassportScan } from './usePassportScan';
import { type PassportsControl, useSavedPassports } from './useSavedPassports';

const TEXT_PREFIX = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT';

const RESIDENCE = ['passportResidence'] as const;

const PassportFields = ({ scan }: { scan?: () => unknown }) => {
  const t = useTranslations();
  const camera = scan && (
    <ScanButton label={t('NATIVE_PASSPORT_SCANNER_DETAILS_TITLE')} onPress={scan} />
  );
  return (
    <>
      <PersonFields
        names={personFields[sections.PASSPORT_INFO]}
        extraProps={{ passportNumber: { maxLength: 15, children: camera } }}
      />
      <ResidenceHint />
    </>
  );
};

const SaveToProfileCheckbox = ({ passports }: { passports: readonly PassportRecord[] }) => {
  const t = useTranslations();
  const { form, setNotes } = useFormController();
  const saveAction = useSelector((state: RootState) =>
    getPassportSaveAction(passports, getForm(state, form)),
  );
  const isSelected = useSelector((state: RootState) => getForm(state, form).notes?.savesPassport);
  if (!saveAction) return null;
  const label =
    saveAction === 'createPassport'
      ? 'NATIVE_CKN_APP_PASSPORT_SAVE_DATA'
      : 'NATIVE_CKN_APP_PASSPORT_UPDATE_DATA';
  return (
    <FormInputCheckbox
      label={t(label)}
      input={{ value: isSelected, onChange: () => setNotes({ savesPassport: !isSelected }) }}
      meta={{}}
    />
  );
};

interface PassportProps {
  saved: PassportsControl;
  onScan?: () => unknown;
}

const Passport = ({ saved, onScan }: PassportProps) => {
  const t = useTranslations();
  const number = useFormValue('passportNumber');
  const [showsFields, setShowsFields] = useState(false);
  const { incompleteSections } = useSections();
  // If the profile has several passports, the selected one is shown without its fields. An expired
  // one shows them with their errors.
  const canHideFields =
    saved.hasSeveral &&
    saved.selectedPassport !== undefined &&
    saved.selectedPassport.number === number &&
    !incompleteSections.includes(sections.PASSPORT_INFO);
  return (
    <>
      <SavedPassports {...saved} />
      {canHideFields && (
        <Link underline onPress={() => setShowsFields(!showsFields)}>
          {t(
            showsFields
              ? 'NATIVE_CKN_APP_PASSPORT_HIDDEN_INFO'
              : 'NATIVE_CKN_APP_PASSPORT_SHOW_INFO',
          )}
        </Link>
      )}
      {(!canHideFields || showsFields) && <PassportFields scan={onScan} />}
      {saved.passports && <SaveToProfileCheckbox passports={saved.passports} />}
    </>
  );
};

export const PassportSection = () => {
  const t = useTranslations();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const camera = usePassportScan();
  const saved = useSavedPassports();
  const isFilled = useFormSelector(isPassportSectionFilled);
  const isRequired = useFormValue('requiredTravelDocument');
  const hasDocument = useFormValue('hasTravelDocument');
  const hasWholePassport = needsPassportFields({
    requiredTravelDocument: isRequired,
    hasTravelDocument: hasDocument,
  });

  const summarize = ({ values }: FormSnapshot) => {
    const getCountryName = (field: string) =>
      countries.find(({ value }) => value === values[field])?.name ?? '';
    const residence = {
      field: 'passportResidence',
      label: `${TEXT_PREFIX}_RESIDENCY` as const,
      text: getCountryName('passportResidence'),
    };
    if (!hasWholePassport) return [residence];
    return [
      { field: 'passportNumber', label: TEXT_PREFIX } as const,
      {
        field: 'passportIssuer',
        label: `${TEXT_PREFIX}_ISSUER` as const,
        text: getCountryName('passportIssuer'),
      },
      {
        field: 'passportExpiry',
        label: `${TEXT_PREFIX}_EXPIRY` as const,
        text: formatLongDate(values.passportExpiry),
      },
      {
        field: 'passportNationality',
        label: `${TEXT_PREFIX}_NATIONALITY` as const,
        text: getCountryName('passportNationality'),
      },
      residence,
    ];
  };
  return (
    <FormSection
      section={sections.PASSPORT_INFO}
      titleIcon={isFilled ? undefined : false}
      summary={
        <>
          <SectionSummary lines={summarize} />
          {hasWholePassport && <AddPassport {...saved} />}
        </>
      }
      help={
        hasWholePassport && (
          <HelpButton
            label={t('NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP')}
            screen="MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP"
          />
        )
      }
      onOpen={hasWholePassport ? camera?.showIntroductionOnce : undefined}
    >
      {hasWholePassport ? (
        <Passport saved={saved} onScan={camera?.scan} />
      ) : (
        <>
          <PersonFields names={RESIDENCE} />
          <ResidenceHint />
        </>
      )}
    </FormSection>
  );
};
