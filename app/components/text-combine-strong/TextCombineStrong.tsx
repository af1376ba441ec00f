import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Markdown } from '#/components/markdown';
import type { MarkdownPiece } from '#/components/markdown/Markdown';
import { usePressableText } from '#/components/touchable/usePressableText';
import { goToWebview } from '#/config/goToWebview';
import { colors, fonts, metrics } from '#/config/theme';

interface Props {
  /** In Markdown. */
  keyCopy?: string;
  containerStyle?: StyleProp<ViewStyle>;
  styleTextSubTitle?: StyleProp<TextStyle>;
  styleHighLightText?: StyleProp<TextStyle>;
  styleLink?: StyleProp<TextStyle>;
}

const PageLink = ({
  href = '',
  style,
  children,
}: MarkdownPiece & { style: StyleProp<TextStyle> }) => (
  <Text {...usePressableText(() => goToWebview(href))} role="link" style={style}>
    {children}
  </Text>
);

/** A text with bold passages, and with links that open inside the app. */
const TextCombineStrong = ({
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
      }}
      rules={{ link: (piece) => <PageLink {...piece} style={[styles.link, styleLink]} /> }}
    >
      {keyCopy}
    </Markdown>
  </View>
);

export default TextCombineStrong;

const styles = StyleSheet.create({
  paragraph: { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, fontSize: metrics.fontSmall },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_BOLD },
  link: { color: colors.QV_LIGHT_BLUE, textDecorationLine: 'none' },
});
