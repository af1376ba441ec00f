import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { getLegTimeToCheckinInMinutes } from '#/models/trips/checkinTiming';
import { notifications } from '#/platform/notifications';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import type { RootState } from '#/store/asyncActions';
import type { TimedLeg } from '#/store/trips/legTimes';

/** Asks for the permission to remind of a check-in that is yet to open, until the person has decided. */
export const ReminderOffer = ({ leg }: Pick<TimedLeg, 'leg'>) => {
  const t = useTexts();
  const store = useStore<RootState>();
  const [isUndecided, setIsUndecided] = useState(false);
  const isWaiting = getLegTimeToCheckinInMinutes(leg) > 0;
  useEffect(() => {
    if (isWaiting) void notifications.isUndecided().then(setIsUndecided);
  }, [isWaiting]);
  if (!isWaiting || !isUndecided) return null;

  const ask = async () => {
    const isGranted = await notifications.requestPermission();
    setIsUndecided(await notifications.isUndecided());
    if (!isGranted) return;
    const { tripsCollection } = store.getState();
    await LocalNotificationsResolver.getInstance().updateScheduledNotificationsForPNR(
      tripsCollection,
    );
  };
  return (
    <Notice
      title={t('NATIVE_HOME_REMINDER_TITLE')}
      action={{ label: t('NATIVE_HOME_REMINDER_CTA'), onPress: ask }}
    />
  );
};
