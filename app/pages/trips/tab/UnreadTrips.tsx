import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Failed } from '#/components/page/Failed';
import { useTexts } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { settleOrders } from '#/store/orders/settleOrders';
import { readMemberTrips } from '#/store/trips/readMemberTrips';

import { openAddTrip } from './openAddTrip';

interface Props {
  /** The code of a trip that was just booked, and has yet to come to this device. */
  awaited?: string;
}

/** Stands in place of the list while that of a member, or what somebody has just booked, could not be read. */
export const UnreadTrips = ({ awaited }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  return (
    <Failed
      title={
        awaited
          ? t('NATIVE_MY_TRIPS_AWAITED_TITLE', { code: awaited })
          : t('NATIVE_MY_TRIPS_UNREAD_TITLE')
      }
      text={t(awaited ? 'NATIVE_MY_TRIPS_AWAITED_TEXT' : 'NATIVE_MY_TRIPS_UNREAD_TEXT')}
      onRetry={() => (awaited ? dispatch(settleOrders()) : dispatch(readMemberTrips()))}
    >
      <ButtonGeneral
        color="QV_LIGHT_BLUE"
        onPress={() => dispatch(openAddTrip())}
        size="big"
        type="outline"
      >
        {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
      </ButtonGeneral>
    </Failed>
  );
};
