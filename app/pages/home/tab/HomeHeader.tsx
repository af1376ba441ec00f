import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getGreetingKey } from '#/components/account/splash-profile/greeting';
import { Strong, Text, useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getHasLegTakenOfOrFlown } from '#/models/trips/legProgress';
import { getTimeToLeg } from '#/models/trips/nextLeg';
import { useMinute } from '#/platform/clock/useMinute';
import { createGetUserNameSelector } from '#/store/appSelectors';
import { getLanguage } from '#/store/sessionSelectors';

const getFirstName = createGetUserNameSelector();

/** Greets by the hour and the name, and tells how long it is until the next trip. */
export const HomeHeader = ({ nextLeg }: { nextLeg?: BookedLegUIModel }) => {
  const t = useTexts();
  const { top } = useSafeAreaInsets();
  const name = useSelector(getFirstName);
  const language = useSelector(getLanguage);
  useMinute();
  return (
    <View style={[styles.header, { paddingTop: top + 12 }]}>
      <Text variant="heading" tone="light" level={1}>
        {t(getGreetingKey())}
        {name !== '' && (
          <>
            , <Strong>{name}</Strong>
          </>
        )}
      </Text>
      {nextLeg && (
        <Text tone="light">
          {getHasLegTakenOfOrFlown(nextLeg)
            ? t('NATIVE_HOME_ON_THE_WAY')
            : t('NATIVE_HOME_NEXT_TRIP', { time: getTimeToLeg(nextLeg, language) })}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // The menu's button stands at the right.
  header: { minHeight: 62, paddingLeft: 20, paddingRight: 60, paddingBottom: 12 },
});
