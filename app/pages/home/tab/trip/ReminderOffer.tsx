import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { getLegTimeToCheckinInMinutes } from '#/models/trips/checkinTiming';
import { notifications } from '#/platform/notifications';
import type { AppDispatch } from '#/store/asyncActions';
import type { TimedLeg } from '#/store/trips/legTimes';
import { updateReminders } from '#/store/trips/reminders';

/** Asks for the permission to remind of a check-in that is yet to open, until the person has decided. */
export const ReminderOffer = ({ leg }: Pick<TimedLeg, 'leg'>) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const [isUndecided, setIsUndecided] = useState(false);
  const isWaiting = getLegTimeToCheckinInMinutes(leg) > 0;
  useEffect(() => {
    if (isWaiting) void notifications.isUndecided().then(setIsUndecided);
  }, [isWaiting]);
  if (!isWaiting || !isUndecided) return null;

  const ask = async () => {
    const isGranted = await notifications.requestPermission();
    setIsUndecided(await notifications.isUndecided());
    if (isGranted) await dispatch(updateReminders());
  };
  return (
    <Notice
      title={t('NATIVE_HOME_REMINDER_TITLE')}
      action={{ label: t('NATIVE_HOME_REMINDER_CTA'), onPress: ask }}
    />
  );
};
