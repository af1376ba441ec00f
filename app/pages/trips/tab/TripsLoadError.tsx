import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LoadError } from '#/components/page/LoadError';
import { useTranslations } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { refreshStaleMemberTrips } from '#/store/trips/refreshStaleMemberTrips';

import { openAddTrip } from './openAddTrip';

interface Props {
  pendingTripCode?: string;
}

export const TripsLoadError = ({ pendingTripCode }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  return (
    <LoadError
      title={
        pendingTripCode
          ? t('NATIVE_MY_TRIPS_AWAITED_TITLE', { code: pendingTripCode })
          : t('NATIVE_MY_TRIPS_UNREAD_TITLE')
      }
      text={t(pendingTripCode ? 'NATIVE_MY_TRIPS_AWAITED_TEXT' : 'NATIVE_MY_TRIPS_UNREAD_TEXT')}
      onRetry={() =>
        pendingTripCode ? dispatch(reconcileOrders()) : dispatch(refreshStaleMemberTrips())
      }
    >
      <ButtonGeneral
        color="QV_LIGHT_BLUE"
        onPress={() => dispatch(openAddTrip())}
        size="big"
        type="outline"
      >
        {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
      </ButtonGeneral>
    </LoadError>
  );
};
