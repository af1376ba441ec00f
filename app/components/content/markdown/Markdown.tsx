import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { tones, variants } from '#/components/text';
import { fonts } from '#/config/theme';
import { type MarkedToken, parseMarkdown, type Token } from '#/platform/markdown';
import { openUrl } from '#/platform/open-url';

import { usePressableText } from '#/components/controls/touchable/usePressableText';

/** The kinds of element whose look can be changed, or whose drawing can be replaced. */
type MarkdownElement = 'paragraph' | 'heading' | 'strong' | 'em' | 'link' | 'listItem' | 'text';

export interface MarkdownNode {
  children: ReactNode;
  /** Of a link. */
  href?: string;
  /** What a link says. */
  linkText?: string;
  /** Of a heading, from 1. */
  depth?: number;
  /** Of an item of a numbered list. */
  number?: number;
}

interface MarkdownProps {
  children: string;
  /** Laid over the usual look of an element. */
  styles?: Partial<Record<MarkdownElement, StyleProp<TextStyle>>>;
  /** Draw an element in place of the usual way. */
  rules?: Partial<Record<MarkdownElement, (piece: MarkdownNode) => ReactNode>>;
  /** Opens the address of a link that was pressed, by its words. By default that happens outside the app. */
  onLinkPress?: (address: string, title: string) => unknown;
}

type MarkdownOptions = Omit<MarkdownProps, 'children'>;

interface ContentLinkProps {
  onPress: () => unknown;
  style: StyleProp<TextStyle>;
  children: ReactNode;
}

const ContentLink = ({ onPress, style, children }: ContentLinkProps) => (
  <Text {...usePressableText(onPress)} role="link" style={style}>
    {children}
  </Text>
);

const renderDefault = (
  element: MarkdownElement,
  { children, href = '', linkText = '', depth = 1, number }: MarkdownNode,
  { styles, onLinkPress = (address) => openUrl(address) }: MarkdownOptions,
): ReactNode => {
  const style = [defaultStyles[element], styles?.[element]];
  if (element === 'link') {
    const title = linkText.charAt(0).toUpperCase() + linkText.slice(1);
    return (
      <ContentLink onPress={() => onLinkPress(href, title)} style={style}>
        {children}
      </ContentLink>
    );
  }
  if (element === 'listItem') {
    return (
      <View style={defaultStyles.row}>
        <Text aria-hidden={number === undefined} style={style}>
          {number === undefined ? '•  ' : `${number}. `}
        </Text>
        <Text style={[style, defaultStyles.listText]}>{children}</Text>
      </View>
    );
  }
  // The first level is that of the page's own title.
  const heading = element === 'heading' && {
    role: 'heading' as const,
    'aria-level': depth === 1 ? 2 : 3,
  };
  return (
    <Text {...heading} style={style}>
      {children}
    </Text>
  );
};

const renderElement = (element: MarkdownElement, piece: MarkdownNode, look: MarkdownOptions) =>
  look.rules?.[element]?.(piece) ?? renderDefault(element, piece, look);

const entities: Readonly<Record<string, string>> = {
  '&amp;': '&',
  '&gt;': '>',
  '&lt;': '<',
  '&nbsp;': '\u00a0',
  '&quot;': '"',
  '&#39;': "'",
};
const decode = (text: string): string =>
  text.replace(/&(?:amp|gt|lt|nbsp|quot|#39);/g, (entity) => entities[entity] ?? entity);

const renderTokens = (tokens: Token[] | undefined, look: MarkdownOptions): ReactNode =>
  tokens?.map((token, index) => <Fragment key={index}>{renderToken(token, look)}</Fragment>);

/** The reader's tokens are a closed list, but one open kind among them hides the fields of the others. */
function renderToken(given: Token, look: MarkdownOptions): ReactNode {
  const token = given as MarkedToken;
  switch (token.type) {
    case 'heading':
      return renderElement(
        'heading',
        { children: renderTokens(token.tokens, look), depth: token.depth },
        look,
      );
    case 'link':
      return renderElement(
        'link',
        {
          children: renderTokens(token.tokens, look),
          href: token.href,
          linkText: decode(token.text.replace(/\*/g, '')),
        },
        look,
      );
    case 'paragraph':
    case 'strong':
    case 'em':
      return renderElement(token.type, { children: renderTokens(token.tokens, look) }, look);
    case 'list':
      return (
        <View role="list" style={defaultStyles.blocks}>
          {token.items.map((item, index) => {
            const number = token.start === '' ? undefined : token.start + index;
            return (
              <View key={index} role="listitem">
                {renderElement(
                  'listItem',
                  { children: renderTokens(item.tokens, look), number },
                  look,
                )}
              </View>
            );
          })}
        </View>
      );
    case 'text':
      if (token.tokens) return renderTokens(token.tokens, look);
      return look.rules?.text || look.styles?.text
        ? renderElement('text', { children: decode(token.text) }, look)
        : decode(token.text);
    case 'br':
      return '\n';
    case 'html':
      return /^<br/i.test(token.raw) ? '\n' : null;
    case 'space':
      return null;
    default:
      return 'text' in token ? decode(token.text) : null;
  }
}

/** A text of the content service in Markdown: paragraphs, headings, lists, emphasis and links. */
const Markdown = ({ children, ...look }: MarkdownProps) => {
  const tokens = useMemo(() => parseMarkdown(children), [children]);
  return <View style={defaultStyles.blocks}>{renderTokens(tokens, look)}</View>;
};

const defaultStyles = StyleSheet.create({
  blocks: { gap: 10 },
  paragraph: { ...variants.body, ...tones.default },
  heading: { ...variants.title, ...tones.default },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  em: { fontStyle: 'italic' },
  link: { ...tones.link, textDecorationLine: 'underline' },
  listItem: { ...variants.body, ...tones.default },
  listText: { flex: 1 },
  row: { flexDirection: 'row' },
  text: {},
});

export default memo(Markdown);
