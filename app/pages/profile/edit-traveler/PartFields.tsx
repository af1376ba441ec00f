import { useSelector } from 'react-redux';

import type { DrawnField } from '#/components/form/person/askedFields';
import { PersonFields } from '#/components/form/person/PersonFields';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { NEW_VISA } from '#/models/person/changePerson';
import type { PersonField } from '#/models/person/PersonValues';
import type { RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/savePerson';

import {
  getPaperPlace,
  type PaperKind,
  type PaperPlace,
  type TravelerPart,
} from '../shared/travelerParts';
import { ClosableHint } from './ClosableHint';
import { PaperNumber } from './PaperNumber';

const labels = {
  email: 'NATIVE_PASSENGER_PROFILE_EMAIL_LABEL',
  redressNumber: 'NATIVE_PASSENGER_PROFILE_SECTION_KTN_REDRESS',
  ktn: 'NATIVE_PASSENGER_PROFILE_SECTION_KTN_KTN',
} as const;

const countryList = {
  showFlags: true,
  modalPresentationStyle: 'formSheet',
  statusBarColor: colors.BLACK,
} as const;

interface AboutPaperProps {
  owner: PersonOwner;
  place: PaperPlace;
}

/** The airline keeps it with the visa; nobody fills it in. */
const VisaType = ({ owner, place }: AboutPaperProps) => {
  const t = useTexts();
  const type = useSelector(
    (state: RootState) => getPerson(state, owner).visas.items[place.suffix ? 1 : 0]?.typeVisa,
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
  part: TravelerPart;
  names: readonly DrawnField[];
  locked: readonly PersonField[];
  /** All is saved, and nothing can be changed any more. */
  isSettled: boolean;
  /** What was closed since somebody came to the traveller. */
  closedHints?: Set<PaperKind>;
}

const AboutResidence = () => {
  const t = useTexts();
  return (
    <Text variant="caption" tone="quiet">
      {t('NATIVE_CKI_APP_TRAVELDOCS_PASSPORT_INFO_COUNTRY_RESIDENCE')}
    </Text>
  );
};

/** The fields of one part of a person, with what helps to fill them in. */
export const PartFields = ({ owner, part, names, isSettled, closedHints, ...props }: Props) => {
  const t = useTexts();
  const place = getPaperPlace(part);
  const locked = isSettled ? names : props.locked;
  // The type of a visa stands below its number, a word about the residence above the tick of a passport.
  const middle = place?.kind === 'visa' ? 1 : names.length - 1;
  return (
    <>
      {part === 'personal' && owner === 'member' && (
        <Text tone="quiet">{t('NATIVE_MEMBER_CHANGES_ON_SITE')}</Text>
      )}
      {place && <PaperNumber {...{ owner, place, locked, isSettled, closedHints }} />}
      <PersonFields
        names={names.slice(place ? 1 : 0, middle)}
        {...{ locked, labels, countryList }}
      />
      {place?.kind === 'visa' && <VisaType owner={owner} place={place} />}
      {place?.kind === 'passport' && <AboutResidence />}
      <PersonFields names={names.slice(middle)} {...{ locked, labels, countryList }} />
      {part === 'personal' && !isSettled && (
        <ClosableHint owner={owner} hint="show_agile_fly">
          {t('NATIVE_PROFILE_APP_AGILE_FLY')}
        </ClosableHint>
      )}
    </>
  );
};
