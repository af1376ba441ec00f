import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { Initials } from '#/components/layout/Initials';
import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { getTravelerColor } from '#/models/booking/travelerColorList';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import type { CheckedKeys } from './useCheckedKeys';

interface EligibleTraveler {
  key: string;
  traveler: BookingTravelerUIModel;
  price: number;
}

interface Props {
  travelers: readonly EligibleTraveler[];
  checkedKeys: CheckedKeys;
  isLocked?: boolean;
}

export const TravelerCheckboxes = ({ travelers, checkedKeys, isLocked = false }: Props) => {
  const t = useTranslations();
  const keys = travelers.map(({ key }) => key);
  const allState = checkedKeys.getState(keys);
  return (
    <>
      {travelers.length > 1 && (
        <CheckboxRow
          name={t('NATIVE_BOOKING_ANCILLARY_ZONDA_KIT_LABEL_SELECT_ALL')}
          isChecked={allState}
          isLocked={isLocked}
          onPress={() => checkedKeys.setAll(keys, allState !== true)}
        />
      )}
      {travelers.map(({ key, traveler, price }, index) => (
        <CheckboxRow
          key={key}
          hasCheckboxAtEnd
          badge={<Initials person={traveler} size={36} color={getTravelerColor(index)} />}
          name={traveler.firstName ?? ''}
          detail={MessageFormat.formatCurrency(price)}
          isChecked={checkedKeys.has(key)}
          isLocked={isLocked}
          onPress={() => checkedKeys.toggle(key)}
        />
      ))}
    </>
  );
};
