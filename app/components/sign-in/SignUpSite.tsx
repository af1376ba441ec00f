import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/button-general';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { WebPage } from '#/platform/web-page';
import { UrlsManager } from '#/services/website/UrlsManager';

const getAddress = (): string => {
  const isSpanish = TranslateManager.getInstance().getLanguage() === 'es';
  return (
    UrlsManager.getInstance().getBaseUrl() + (isSpanish ? '/es-mx/registrate' : '/en-us/signup')
  );
};

/** The page of the airline's web site where one becomes a member, and the way back from it. */
export const SignUpSite = ({ onBack }: { onBack: () => void }) => (
  <SafeAreaView style={styles.screen}>
    <WebPage uri={getAddress()} />
    <View style={styles.bar}>
      <ButtonGeneral color="QV_MEDIUM_BLUE" onPress={onBack}>
        {TranslateManager.get('NATIVE_WAITINGLIST_GOBACK')}
      </ButtonGeneral>
    </View>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  bar: { paddingHorizontal: 16, paddingVertical: 12 },
});
