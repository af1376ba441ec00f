import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { getPartOfDay } from '#/components/account/splash-profile/greeting';
import { Text, useTranslations } from '#/components/text';
import { useMinute } from '#/platform/clock/useMinute';
import { getMember } from '#/store/sessionSelectors';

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
