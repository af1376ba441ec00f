import { StyleSheet, View } from 'react-native';

import Markdown, { type MarkdownNode } from '#/components/content/markdown/Markdown';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_HELP_REDRESS: NoProps;
  }
}

const Paragraph = ({ children }: MarkdownNode) => (
  <View style={styles.paragraph}>
    <Text>{children}</Text>
    <SectionSeparator />
  </View>
);

const RedressHelp = () => {
  const t = useTranslations();
  return (
    <Page background="white">
      <Markdown rules={{ paragraph: Paragraph }}>
        {t('NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_COPY')}
      </Markdown>
    </Page>
  );
};

RedressHelp.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_TITLE',
  showClose: true,
});
RedressHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

const styles = StyleSheet.create({ paragraph: { gap: 16, marginBottom: 16 } });

export default RedressHelp;
