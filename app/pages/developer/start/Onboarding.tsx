import { StyleSheet, View } from 'react-native';

import { useVisitReport } from '#/components/page/useVisitReport';
import { screenBar } from '#/config/screenBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ONBOARDING: NoProps;
  }
}

/** The former introduction, of which only the ground is left. */
const Onboarding = () => {
  useVisitReport('onboarding');
  return <View style={styles.page} />;
};

Onboarding.navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_ONBOARDING' });

export default Onboarding;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.QV_BRAND_BLUE } });
