import { useDispatch } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';

import { openPassengerPicker } from '../shared/openPassengerPicker';
import { getPassengersDescription } from '#/components/purchase/getPassengersDescription';
import { FieldRow } from './FieldRow';
import { useSearchValue } from './useSearchValue';

export const PassengersField = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const passengers = useSearchValue('passengers');
  const { promoCode } = passengers;
  return (
    <FieldRow
      detail={
        promoCode
          ? t('NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE', { code: promoCode })
          : t('NATIVE_BOOK_A_FLIGHT_FORM_NO_PROMOCODE')
      }
      icon="PEOPLE"
      label={t('NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS')}
      onPress={() => dispatch(openPassengerPicker())}
      placeholder=""
      value={getPassengersDescription(passengers)}
    />
  );
};
