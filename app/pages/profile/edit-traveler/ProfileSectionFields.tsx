import { useSelector } from 'react-redux';

import type { PersonFormField } from '#/components/form/person/personFieldDefinitions';
import { PersonFields } from '#/components/form/person/PersonFields';
import { ResidenceHint } from '#/components/form/person/ResidenceHint';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { NEW_VISA } from '#/models/person/applyPersonForm';
import type { PersonField } from '#/models/person/PersonValues';
import type { RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/profile/savePerson';

import {
  getDocumentSlot,
  type DocumentKind,
  type DocumentSlot,
  type ProfileSection,
} from '../shared/profileSections';
import { DismissibleHint } from './DismissibleHint';
import { DocumentNumberField } from './DocumentNumberField';

const labels = {
  email: 'NATIVE_PASSENGER_PROFILE_EMAIL_LABEL',
  redressNumber: 'NATIVE_PASSENGER_PROFILE_SECTION_KTN_REDRESS',
  ktn: 'NATIVE_PASSENGER_PROFILE_SECTION_KTN_KTN',
} as const;

const countryPickerOptions = {
  showFlags: true,
  modalPresentationStyle: 'formSheet',
  statusBarColor: colors.BLACK,
} as const;

interface DocumentFieldProps {
  owner: PersonOwner;
  slot: DocumentSlot;
}

/** Read-only, because the server sets the type of a visa. */
const VisaTypeField = ({ owner, slot }: DocumentFieldProps) => {
  const t = useTranslations();
  const type = useSelector(
    (state: RootState) => getPerson(state, owner).visas.items[slot.suffix ? 1 : 0]?.typeVisa,
  );
  const isTourist = !type || type === NEW_VISA.typeVisa;
  return (
    <FormikUIInputText
      editable={false}
      label={t('NATIVE_PRO_APP_TRAVELDOCS_VISA_TYPE')}
      input={{ value: isTourist ? t('NATIVE_PRO_APP_TRAVELDOCS_VISA_TOURIST') : type }}
      showValidationIcon={false}
    />
  );
};

interface Props {
  owner: PersonOwner;
  section: ProfileSection;
  names: readonly PersonFormField[];
  locked: readonly PersonField[];
  isSaved: boolean;
  closedHints?: Set<DocumentKind>;
}

export const ProfileSectionFields = ({
  owner,
  section,
  names,
  isSaved,
  closedHints,
  ...props
}: Props) => {
  const t = useTranslations();
  const slot = getDocumentSlot(section);
  const locked = isSaved ? names : props.locked;
  // The type of a visa is below its number. The note about the residence is above the checkbox of a
  // passport.
  const middle = slot?.kind === 'visa' ? 1 : names.length - 1;
  return (
    <>
      {section === 'personal' && owner === 'member' && (
        <Text tone="secondary">{t('NATIVE_MEMBER_CHANGES_ON_SITE')}</Text>
      )}
      {slot && <DocumentNumberField {...{ owner, slot, locked, isSaved, closedHints }} />}
      <PersonFields
        names={names.slice(slot ? 1 : 0, middle)}
        {...{ locked, labels, countryPickerOptions }}
      />
      {slot?.kind === 'visa' && <VisaTypeField owner={owner} slot={slot} />}
      {slot?.kind === 'passport' && <ResidenceHint />}
      <PersonFields names={names.slice(middle)} {...{ locked, labels, countryPickerOptions }} />
      {section === 'personal' && !isSaved && (
        <DismissibleHint owner={owner} hint="show_agile_fly">
          {t('NATIVE_PROFILE_APP_AGILE_FLY')}
        </DismissibleHint>
      )}
    </>
  );
};
