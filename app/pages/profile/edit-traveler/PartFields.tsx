import { useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { useCanScan } from '#/components/form/camera/ScanButton';
import { type DrawnField, PersonFields } from '#/components/form/person/PersonFields';
import { useNumberOfCountry } from '#/components/form/person/useNumberOfCountry';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { NEW_VISA } from '#/models/person/changePerson';
import type { PersonField } from '#/models/person/PersonValues';
import type { RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/savePerson';

import {
  getPaperPlace,
  hasPaper,
  type PaperPlace,
  type TravelerPart,
} from '../shared/travelerParts';
import { ClosableHint } from './ClosableHint';
import { ScanPaper } from './ScanPaper';

const labels = {
  email: 'NATIVE_PASSENGER_PROFILE_EMAIL_LABEL',
  redressNumber: 'NATIVE_PASSENGER_PROFILE_SECTION_KTN_REDRESS',
  ktn: 'NATIVE_PASSENGER_PROFILE_SECTION_KTN_KTN',
} as const;

const papers = {
  passport: {
    help: ScreenNames.MY_PROFILE_PASSPORT_HELP,
    helpLabel: 'NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP',
    hint: 'NATIVE_PRO_APP_PASSPORT_VISA_TOOLTIP',
  },
  visa: {
    help: ScreenNames.MY_PROFILE_VISA_HELP,
    helpLabel: 'NATIVE_TIMATIC_VISA_HELP_TITLE',
    hint: 'NATIVE_PRO_APP_SCAN_VISA_TOOLTIP',
  },
} as const;

interface AboutPaperProps {
  owner: PersonOwner;
  place: PaperPlace;
}

/** Where the number of a paper stands, and a way to fill it in without typing. */
const AboutPaper = ({ owner, place }: AboutPaperProps) => {
  const { kind, suffix } = place;
  const t = useTexts();
  const canScan = useCanScan();
  const isNew = useSelector((state: RootState) => !hasPaper(getPerson(state, owner), place));
  const { help, helpLabel, hint } = papers[kind];
  return (
    <>
      <Link
        containerStyles={{ minHeight: 44 }}
        onPress={() => NavigationService.showModal({ screen: help })}
      >
        {t(helpLabel)}
      </Link>
      {canScan && (
        <>
          <ClosableHint
            owner={owner}
            hint={`${kind}s.show_tooltip_${kind}${suffix === '2' ? 2 : 1}`}
          >
            {t(hint)}
          </ClosableHint>
          <ScanPaper kind={kind} suffix={suffix} isNew={isNew} />
        </>
      )}
    </>
  );
};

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

const NumberOfCountry = () => {
  useNumberOfCountry();
  return null;
};

interface Props {
  owner: PersonOwner;
  part: TravelerPart;
  names: readonly DrawnField[];
  locked: readonly PersonField[];
  /** All is saved, and nothing can be changed any more. */
  isSettled: boolean;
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
export const PartFields = ({ owner, part, names, isSettled, ...props }: Props) => {
  const t = useTexts();
  const place = getPaperPlace(part);
  const locked = isSettled ? names : props.locked;
  // The type of a visa stands below its number, a word about the residence above the tick of a passport.
  const middle = place?.kind === 'visa' ? 1 : names.length - 1;
  return (
    <>
      {part === 'personal' && !isSettled && (
        <ClosableHint owner={owner} hint="show_agile_fly">
          {t('NATIVE_PROFILE_APP_AGILE_FLY')}
        </ClosableHint>
      )}
      {part === 'personal' && owner === 'member' && (
        <Text tone="quiet">{t('NATIVE_MEMBER_CHANGES_ON_SITE')}</Text>
      )}
      {part === 'contact' && <NumberOfCountry />}
      {place && !isSettled && <AboutPaper owner={owner} place={place} />}
      <PersonFields names={names.slice(0, middle)} locked={locked} labels={labels} />
      {place?.kind === 'visa' && <VisaType owner={owner} place={place} />}
      {place?.kind === 'passport' && <AboutResidence />}
      <PersonFields names={names.slice(middle)} locked={locked} labels={labels} />
    </>
  );
};
