import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { AlertNotification } from '#/components/overlays/AlertNotification';
import { useTranslations } from '#/components/text';
import { PROFILE_ACTIONS } from '#/models/cart/markets';
import type { RootState } from '#/store/asyncActions';
import { profileActionTravelerFail } from '#/store/profile/profileActions';
import { getMember } from '#/store/sessionSelectors';

export const Notices = () => {
  const t = useTranslations();
  const dispatch = useDispatch();
  const member = useSelector(getMember);
  const { action, showError = false } =
    useSelector(({ booking }: RootState) => booking.profileActionFail) ?? {};
  const [isGreeted, setIsGreeted] = useState(false);
  if (showError && (action === PROFILE_ACTIONS.ADD || action === PROFILE_ACTIONS.UPDATE)) {
    return (
      <AlertNotification
        key={action}
        title={t(`NATIVE_BOOKING_PROFILE_${action}_ERROR_NOTIFICATION`)}
        color="QV_ORANGE"
        icon="WARNING"
        removeAfter
        onPress={() => dispatch(profileActionTravelerFail(action, false))}
      />
    );
  }
  if (!member || isGreeted) return null;
  const { firstName, gender } = member.passengerData;
  const getGreeting = () => {
    // Members who signed up on the website have not entered a gender.
    if (!gender) return t('NATIVE_BOOKING_HOMEBOOKER_WELCOME_GREETINGS', { name: firstName });
    const suffix = gender === 'F' ? 'FEMALE' : 'MALE';
    return t(`NATIVE_BOOKING_LOGIN_SUCCESS_NOTIFICATION_${suffix}`, { user: firstName });
  };
  return <AlertNotification title={getGreeting()} removeAfter onPress={() => setIsGreeted(true)} />;
};
