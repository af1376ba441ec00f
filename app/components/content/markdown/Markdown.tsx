import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { tones, variants } from '#/components/text';
import { fonts } from '#/config/theme';
import { type MarkedToken, readMarkdown, type Token } from '#/platform/markdown';
import { openAddress } from '#/platform/open-address';

import { usePressableText } from '#/components/controls/touchable/usePressableText';

/** The kinds of element whose look can be changed, or whose drawing can be replaced. */
type MarkdownElement = 'paragraph' | 'heading' | 'strong' | 'em' | 'link' | 'listItem' | 'text';

export interface MarkdownPiece {
  children: ReactNode;
  /** Of a link. */
  href?: string;
  /** What a link says. */
  words?: string;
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
  rules?: Partial<Record<MarkdownElement, (piece: MarkdownPiece) => ReactNode>>;
  /** Opens the address of a link that was pressed, by its words. By default that happens outside the app. */
  openLink?: (address: string, title: string) => unknown;
}

type Look = Omit<MarkdownProps, 'children'>;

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

const usualDrawing = (
  element: MarkdownElement,
  { children, href = '', words = '', depth = 1, number }: MarkdownPiece,
  { styles, openLink = (address) => openAddress(address) }: Look,
): ReactNode => {
  const style = [usual[element], styles?.[element]];
  if (element === 'link') {
    const title = words.charAt(0).toUpperCase() + words.slice(1);
    return (
      <ContentLink onPress={() => openLink(href, title)} style={style}>
        {children}
      </ContentLink>
    );
  }
  if (element === 'listItem') {
    return (
      <View style={usual.row}>
        <Text aria-hidden={number === undefined} style={style}>
          {number === undefined ? '•  ' : `${number}. `}
        </Text>
        <Text style={[style, usual.listText]}>{children}</Text>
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

const draw = (element: MarkdownElement, piece: MarkdownPiece, look: Look) =>
  look.rules?.[element]?.(piece) ?? usualDrawing(element, piece, look);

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

const drawAll = (tokens: Token[] | undefined, look: Look): ReactNode =>
  tokens?.map((token, index) => <Fragment key={index}>{drawToken(token, look)}</Fragment>);

/** The reader's tokens are a closed list, but one open kind among them hides the fields of the others. */
function drawToken(given: Token, look: Look): ReactNode {
  const token = given as MarkedToken;
  switch (token.type) {
    case 'heading':
      return draw('heading', { children: drawAll(token.tokens, look), depth: token.depth }, look);
    case 'link':
      return draw(
        'link',
        {
          children: drawAll(token.tokens, look),
          href: token.href,
          words: decode(token.text.replace(/\*/g, '')),
        },
        look,
      );
    case 'paragraph':
    case 'strong':
    case 'em':
      return draw(token.type, { children: drawAll(token.tokens, look) }, look);
    case 'list':
      return (
        <View role="list" style={usual.blocks}>
          {token.items.map((item, index) => {
            const number = token.start === '' ? undefined : token.start + index;
            return (
              <View key={index} role="listitem">
                {draw('listItem', { children: drawAll(item.tokens, look), number }, look)}
              </View>
            );
          })}
        </View>
      );
    case 'text':
      if (token.tokens) return drawAll(token.tokens, look);
      return look.rules?.text || look.styles?.text
        ? draw('text', { children: decode(token.text) }, look)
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
  const tokens = useMemo(() => readMarkdown(children), [children]);
  return <View style={usual.blocks}>{drawAll(tokens, look)}</View>;
};

const usual = StyleSheet.create({
  blocks: { gap: 10 },
  paragraph: { ...variants.body, ...tones.ink },
  heading: { ...variants.title, ...tones.ink },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  em: { fontStyle: 'italic' },
  link: { ...tones.link, textDecorationLine: 'underline' },
  listItem: { ...variants.body, ...tones.ink },
  listText: { flex: 1 },
  row: { flexDirection: 'row' },
  text: {},
});

export default memo(Markdown);
