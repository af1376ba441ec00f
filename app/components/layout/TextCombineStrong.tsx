/*
 * Renders Markdown copy with styles for its paragraphs, bold text and links, and passes
 * `goToWebview` as the handler for pressed links.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { goToWebview } from '#/config/goToWebview';
import { colors, fonts, metrics } from '#/config/theme';

interface Props {
  keyCopy?: string;
  containerStyle?: StyleProp<ViewStyle>;
  styleTextSubTitle?: StyleProp<TextStyle>;
  styleHighLightText?: StyleProp<TextStyle>;
  styleLink?: StyleProp<TextStyle>;
}

/**
 * Each style from the caller follows the default in its array, so it wins where both set a
 * property: a `color` in `styleLink` replaces the light blue, while the missing underline stays as
 * it is. An undefined style changes nothing.
 */
export const TextCombineStrong = ({
  keyCopy = '',
  containerStyle,
  styleTextSubTitle,
  styleHighLightText,
  styleLink,
}: Props) => (
  <View style={containerStyle}>
    <Markdown
      styles={{
        paragraph: [styles.paragraph, styleTextSubTitle],
        strong: [styles.strong, styleHighLightText],
        link: [styles.link, styleLink],
      }}
      onLinkPress={goToWebview}
    >
      {keyCopy}
    </Markdown>
  </View>
);

const styles = StyleSheet.create({
  paragraph: { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, fontSize: metrics.fontSmall },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_BOLD },
  link: { color: colors.QV_LIGHT_BLUE, textDecorationLine: 'none' },
});
