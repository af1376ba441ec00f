import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useSyncMemberTrips } from '#/components/trip/member-trips/useSyncMemberTrips';
import { useTranslations } from '#/components/text';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { refreshStaleMemberTrips } from '#/store/trips/refreshStaleMemberTrips';

/** Shown until the member's trips have been loaded on this device for the first time. */
export const MemberTripsLoadNotice = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isWaiting = useSelector(({ profile }: RootState) => profile.loadingMyTrips);
  const hasTried = useSyncMemberTrips();
  if (isWaiting || !hasTried) return <Notice title={t('NATIVE_MY_TRIPS_LOADING_TEXT')} />;
  return (
    <Notice
      kind="warning"
      title={t('NATIVE_MY_TRIPS_UNREAD_TITLE')}
      action={{
        label: t('NATIVE_SCREEN_FAILURE_RETRY'),
        onPress: () => dispatch(refreshStaleMemberTrips()),
      }}
    >
      {t('NATIVE_MY_TRIPS_UNREAD_TEXT')}
    </Notice>
  );
};
