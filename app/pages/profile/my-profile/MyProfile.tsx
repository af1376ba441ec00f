import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { AppDispatch } from '#/store/asyncActions';
import { checkIsGuest, getMember } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { MyProfilePage } from './MyProfilePage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE: NoProps;
  }
}

const NEXT_SCREENS = [
  ScreenNames.MY_PROFILE_BENEFIT_DETAIL,
  ScreenNames.MY_PROFILE_MY_PROFILE_INFORMATION,
  ScreenNames.MY_PAYMENT_METHODS,
  ScreenNames.MY_PROFILE_PASSENGERS_INFO,
];

interface Props extends PropsOf<'MY_PROFILE'> {
  dispatch: AppDispatch;
}

const MyProfile = ({ componentId, dispatch }: Props) => {
  const member = useSelector(getMember);
  usePreloadScreens(NEXT_SCREENS);
  useEffect(() => {
    dispatch(TrackingActions.trackEventScreenViews({ screenName: 'Profile' }));
  }, [dispatch]);
  const isGuest = useSelector(checkIsGuest);
  useEffect(() => {
    if (isGuest) {
      void NavigationService.resetTo(componentId, { screen: ScreenNames.MY_PROFILE_LOGIN });
    }
  }, [isGuest, componentId]);
  return (
    <FreezeWhenCovered>
      {member ? <MyProfilePage member={member} /> : <LoadingIndicator />}
    </FreezeWhenCovered>
  );
};

MyProfile.navigatorStyle = { navBarHidden: true, statusBarColor: colors.TRANSPARENT };

export default MyProfile;
