import { StyleSheet, View } from 'react-native';

import { Markdown, type MarkdownPiece } from '#/components/content/markdown';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { Page } from '#/components/page/Page';
import { Text, useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_HELP_REDRESS: NoProps;
  }
}

const Paragraph = ({ children }: MarkdownPiece) => (
  <View style={styles.paragraph}>
    <Text>{children}</Text>
    <SectionSeparator />
  </View>
);

/** The screen BOOKING_HELP_REDRESS: what a redress number and a known traveller number are. */
const RedressHelp = () => {
  const t = useTexts();
  return (
    <Page ground="white">
      <Markdown rules={{ paragraph: Paragraph }}>
        {t('NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_COPY')}
      </Markdown>
    </Page>
  );
};

RedressHelp.navigatorOptions = screenBar({
  title: 'NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_TITLE',
  hasCross: true,
});
RedressHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

const styles = StyleSheet.create({ paragraph: { gap: 16, marginBottom: 16 } });

export default RedressHelp;
