import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import SplashProfile from '#/components/account/splash-profile/SplashProfile';
import { metrics } from '#/config/theme';
import { createGetUserNameSelector } from '#/store/appSelectors';

const getFirstName = createGetUserNameSelector();

export const HomeHeader = () => {
  const { top } = useSafeAreaInsets();
  const name = useSelector(getFirstName);
  return (
    <View role="heading" aria-level={1} style={[styles.header, { paddingTop: top + 12 }]}>
      <SplashProfile name={name} withLine />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { paddingLeft: metrics.padding, paddingRight: 60, paddingBottom: 4 },
});
