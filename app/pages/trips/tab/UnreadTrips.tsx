import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Failed } from '#/components/page/Failed';
import { useTexts } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { readMemberTrips } from '#/store/trips/readMemberTrips';

import { openAddTrip } from '../shared/openAddTrip';

/** Stands in place of the list while that of a member could not be read. */
export const UnreadTrips = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  return (
    <Failed
      title={t('NATIVE_MY_TRIPS_UNREAD_TITLE')}
      text={t('NATIVE_MY_TRIPS_UNREAD_TEXT')}
      onRetry={() => dispatch(readMemberTrips())}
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
