import { useDispatch } from 'react-redux';

import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { change } from '#/reducers/form';
import type { AppDispatch } from '#/store/asyncActions';

import { getPassengersDescription } from '../shared/getPassengersDescription';
import { FieldRow } from './FieldRow';
import { useSearchValue } from './useSearchValue';

const MOST_PASSENGERS = 7;

/** Who flies, and the coupon that goes with them. */
export const PassengersField = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const passengers = useSearchValue('passengers');
  const promoCode = passengers.promoCode ?? '';
  const choose = () =>
    NavigationService.showModal({
      screen: ScreenNames.PASSENGERS_PICKER_MODAL,
      passProps: {
        maxTotalPassengers: MOST_PASSENGERS,
        data: { ...passengers, promoCode },
        originPageName: 'book',
        onComplete: (chosen) => void dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'passengers', chosen)),
      },
    });
  return (
    <FieldRow
      detail={promoCode && t('NATIVE_BOOK_A_FLIGHT_FORM_PROMOCODE', { code: promoCode })}
      icon="PEOPLE"
      label={t('NATIVE_BOOK_A_FLIGHT_FORM_PASSENGERS')}
      onPress={choose}
      placeholder=""
      value={getPassengersDescription(passengers)}
    />
  );
};
