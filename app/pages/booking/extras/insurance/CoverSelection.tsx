import Link from '#/components/controls/link/Link';
import type { Cover, InsuredTraveler } from '#/models/rules/covers';
import { Text, useTranslations } from '#/components/text';

import { CoverRow } from './CoverRow';
import {
  findCover,
  findSharedCover,
  getGroupState,
  COVER_GROUP_NAMES,
  toggleGroupForAll,
} from './coverGroups';

interface Props {
  travelers: readonly InsuredTraveler[];
  isDomestic: boolean;
  onChange: (travelers: readonly InsuredTraveler[]) => void;
  onEdit: () => void;
}

const COVERAGE_LIMITS = {
  SDE: {
    home: 'NATIVE_BOOKING_TRAVEL_INSURANCE_MORE_COVERAGE_DAMMAGE_DOMESTIC_PRICE',
    abroad: 'NATIVE_BOOKING_TRAVEL_INSURANCE_MORE_COVERAGE_DAMMAGE_PRICE',
  },
  SEP: {
    home: 'NATIVE_BOOKING_TRAVEL_INSURANCE_PLUS_DAMMAGE_DOMESTIC_PRICE',
    abroad: 'NATIVE_BOOKING_TRAVEL_INSURANCE_PLUS_DAMMAGE_PRICE',
  },
  SXC: {
    home: 'NATIVE_BOOKING_TRAVEL_INSURANCE_COVERAGE_CANCEL_DOMESTIC_PRICE',
    abroad: 'NATIVE_BOOKING_TRAVEL_INSURANCE_COVERAGE_CANCEL_PRICE',
  },
  SXP: {
    home: 'NATIVE_BOOKING_TRAVEL_INSURANCE_PLUS_CANCEL_DOMESTIC_PRICE',
    abroad: 'NATIVE_BOOKING_TRAVEL_INSURANCE_PLUS_CANCEL_PRICE',
  },
} as const;

const useProtectionText = (travelers: readonly InsuredTraveler[]): string => {
  const t = useTranslations();
  const groups = COVER_GROUP_NAMES.filter((group) =>
    travelers.some((insured) => findCover(insured, group)),
  );
  const states = groups.map((group) => getGroupState(travelers, group));
  if (states.every((state) => state === true)) {
    return t.plural('NATIVE_BOOKING_INSURANCE_FULL', travelers.length);
  }
  if (states.includes('mixed')) return t('NATIVE_BOOKING_INSURANCE_SOME');
  return states.includes(true) ? t.plural('NATIVE_BOOKING_INSURANCE_PART', travelers.length) : '';
};

export const CoverSelection = ({ travelers, isDomestic, onChange, onEdit }: Props) => {
  const t = useTranslations();
  const protection = useProtectionText(travelers);
  const hasBasic = getGroupState(travelers, 'basic') === true;
  const getNote = ({ code }: Cover) => {
    if (code === 'QVS') return t('NATIVE_BOOKING_TRAVEL_INSURANCE_DAYS');
    const more = hasBasic ? 'MORE_COVERAGE' : 'COVERAGE';
    const limit = t(COVERAGE_LIMITS[code][isDomestic ? 'home' : 'abroad']);
    return `${t(`NATIVE_BOOKING_TRAVEL_INSURANCE_${more}`)} ${limit}`;
  };
  return (
    <>
      {COVER_GROUP_NAMES.map((group) => {
        const cover = findSharedCover(travelers, group);
        return (
          cover && (
            <CoverRow
              key={group}
              cover={cover}
              note={getNote(cover)}
              isChecked={getGroupState(travelers, group)}
              hasBasic={hasBasic}
              onToggle={() => onChange(toggleGroupForAll(travelers, group))}
              onOpen={onEdit}
            />
          )
        );
      })}
      {protection !== '' && (
        <Text variant="strong" aria-live="polite">
          {protection}
        </Text>
      )}
      <Link underline onPress={onEdit}>
        {t('NATIVE_BOOKING_TRAVEL_INSURANCE_EDIT')}
      </Link>
    </>
  );
};
