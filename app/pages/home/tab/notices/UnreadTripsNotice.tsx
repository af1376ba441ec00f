import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useMemberTrips } from '#/components/trip/member-trips/useMemberTrips';
import { useTexts } from '#/components/text';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { readMemberTrips } from '#/store/trips/readMemberTrips';

/** Tells a member whose trips this device has never held that they are on their way, or could not be read. */
export const UnreadTripsNotice = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const isWaiting = useSelector(({ profile }: RootState) => profile.loadingMyTrips);
  const hasTried = useMemberTrips();
  if (isWaiting || !hasTried) return <Notice title={t('NATIVE_MY_TRIPS_LOADING_TEXT')} />;
  return (
    <Notice
      kind="warning"
      title={t('NATIVE_MY_TRIPS_UNREAD_TITLE')}
      action={{
        label: t('NATIVE_SCREEN_FAILURE_RETRY'),
        onPress: () => dispatch(readMemberTrips()),
      }}
    >
      {t('NATIVE_MY_TRIPS_UNREAD_TEXT')}
    </Notice>
  );
};
