import { Markdown } from '#/components/content/markdown';
import { Page } from '#/components/page/Page';
import { useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_HELP_REDRESS: NoProps;
  }
}

/** The screen BOOKING_HELP_REDRESS: what a redress number and a known traveller number are. */
const RedressHelp = () => {
  const t = useTexts();
  return (
    <Page ground="white">
      <Markdown>{t('NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_COPY')}</Markdown>
    </Page>
  );
};

RedressHelp.navigatorOptions = screenBar({
  title: 'NATIVE_BOOKING_PAX_INFO_FORM_KTN_REDRESS_TITLE',
  hasCross: true,
});
RedressHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

export default RedressHelp;
