import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import { now } from '#/platform/clock';
import { useMinute } from '#/platform/clock/useMinute';
import { getMember } from '#/store/sessionSelectors';

const getPartOfDay = () => {
  const hour = now().getHours();
  if (hour >= 5 && hour < 12) return 'MORNING';
  return hour >= 12 && hour < 20 ? 'AFTERNOON' : 'EVENING';
};

export const Greeting = () => {
  const t = useTranslations();
  const name = useSelector(getMember)?.passengerData?.firstName;
  useMinute();
  return (
    <View style={styles.texts}>
      <Text tone="inverse" variant="lead">
        {name
          ? t('NATIVE_BOOKING_HOMEBOOKER_WELCOME_GREETINGS', { name })
          : t(`NATIVE_BOOKING_HOMEBOOKER_WELCOME_GREETINGS_GUEST_${getPartOfDay()}`)}
      </Text>
      <Text level={1} tone="inverse" variant="heading">
        {t('NATIVE_BOOKING_HOMEBOOKER_WELCOME_PHRASE')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({ texts: { gap: 2, paddingHorizontal: 4 } });
