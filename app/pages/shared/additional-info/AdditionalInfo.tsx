import { ScrollView, StyleSheet, Text } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { PageComponent } from '#/config/PageComponent';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors, fonts, metrics } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADDITIONAL_INFO: {
      title?: string;
      text: string;
      /** The text is Markdown, not plain. */
      markdown?: boolean;
    };
  }
}

interface Props extends PropsOf<'ADDITIONAL_INFO'> {
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen ADDITIONAL_INFO: a heading and a longer text. */
export default class AdditionalInfo extends PageComponent<Props> {
  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = 'additionalInfo';

  override render() {
    const { title, text, markdown = false } = this.props;
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        {markdown ? (
          <Markdown styles={{ paragraph: styles.text, listItem: styles.text }}>{text}</Markdown>
        ) : (
          <Text style={styles.text}>{text}</Text>
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: 16, paddingBottom: 40, gap: 12 },
  title: {
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: 18 * metrics.scaleCoefficient,
    color: colors.QV_BRAND_BLUE,
  },
  text: {
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: 14 * metrics.scaleCoefficient,
    lineHeight: metrics.getScaledRoundedValue(24),
    color: colors.QV_BRAND_BLUE,
  },
});
