import { StyleSheet, View } from 'react-native';

import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ONBOARDING: NoProps;
  }
}

const Onboarding = () => {
  useTrackScreenView('onboarding');
  return <View style={styles.page} />;
};

Onboarding.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_ONBOARDING' });

export default Onboarding;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE } });
