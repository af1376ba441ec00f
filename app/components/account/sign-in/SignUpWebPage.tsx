import { Activity, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { SitePage } from '#/components/content/site-page';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { useBackToClose } from '#/platform/navigation';
import { UrlsManager } from '#/services/website/UrlsManager';

export const getSignUpUrl = (): string => {
  const isSpanish = TranslateManager.getInstance().getLanguage() === 'es';
  const path = isSpanish ? '/es-mx/registrate' : '/en-us/signup';
  return UrlsManager.getInstance().getBaseUrl() + path;
};

interface Props {
  uri: string;
  isOpen: boolean;
  onBack: () => void;
  children: ReactNode;
}

export const SignUpWebPage = ({ uri, isOpen, onBack, children }: Props) => {
  const t = useTranslations();
  useBackToClose(isOpen, onBack);
  return (
    <>
      <Activity mode={isOpen ? 'hidden' : 'visible'}>{children}</Activity>
      {isOpen && (
        <SafeAreaView style={styles.screen}>
          <SitePage url={uri} />
          <View style={styles.bar}>
            <ButtonGeneral color="QV_MEDIUM_BLUE" onPress={onBack}>
              {t('NATIVE_WAITINGLIST_GOBACK')}
            </ButtonGeneral>
          </View>
        </SafeAreaView>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  bar: { paddingHorizontal: 16, paddingVertical: 12 },
});
