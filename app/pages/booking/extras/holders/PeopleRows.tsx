import { CheckRow } from '#/components/extras/CheckRow';
import { Initials } from '#/components/layout/Initials';
import { useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colorOfTraveler } from '#/models/booking/travelerColorList';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import type { Ticks } from './useTicks';

interface Candidate {
  /** Of the tick. */
  key: string;
  traveler: BookingTravelerUIModel;
  price: number;
}

interface Props {
  people: readonly Candidate[];
  ticks: Ticks;
  /** Everybody has it, by a choice that stands above. */
  isLocked?: boolean;
}

/** Everybody who can have an extra, at their own prices; with several people also all of them at once. */
export const PeopleRows = ({ people, ticks, isLocked = false }: Props) => {
  const t = useTexts();
  const keys = people.map(({ key }) => key);
  const all = ticks.stateOf(keys);
  return (
    <>
      {people.length > 1 && (
        <CheckRow
          name={t('NATIVE_BOOKING_ANCILLARY_ZONDA_KIT_LABEL_SELECT_ALL')}
          isChecked={all}
          isLocked={isLocked}
          onPress={() => ticks.setAll(keys, all !== true)}
        />
      )}
      {people.map(({ key, traveler, price }, index) => (
        <CheckRow
          key={key}
          endsInBox
          badge={<Initials person={traveler} size={36} color={colorOfTraveler(index)} />}
          name={traveler.firstName ?? ''}
          detail={MessageFormat.formatCurrency(price)}
          isChecked={ticks.has(key)}
          isLocked={isLocked}
          onPress={() => ticks.toggle(key)}
        />
      ))}
    </>
  );
};
