import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { getTimeToCheckin } from '#/models/trips/checkinTiming';
import { type NotificationPermission, notifications } from '#/platform/notifications';
import type { AppDispatch } from '#/store/asyncActions';
import type { TimedLeg } from '#/store/trips/legTimes';
import { updateReminders } from '#/store/trips/reminders';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

export const ReminderOffer = ({ leg }: Pick<TimedLeg, 'leg'>) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const [permission, setPermission] = useState<NotificationPermission>();
  const isBeforeCheckIn = useTimeAwareSelector(() => getTimeToCheckin(leg) > 0);
  useEffect(() => {
    if (isBeforeCheckIn) void notifications.getPermission().then(setPermission);
  }, [isBeforeCheckIn]);
  if (!isBeforeCheckIn || permission !== 'undecided') return null;

  const enableReminders = async () => {
    const isGranted = await notifications.requestPermission();
    setPermission(await notifications.getPermission());
    if (isGranted) await dispatch(updateReminders());
  };
  return (
    <Notice
      title={t('NATIVE_HOME_REMINDER_TITLE')}
      action={{ label: t('NATIVE_HOME_REMINDER_CTA'), onPress: enableReminders }}
    />
  );
};
