import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { removeBoldMarkup, Strong, tones, variants } from '#/components/text';
import { fonts, MAX_FONT_SCALE } from '#/config/theme';
import { type MarkedToken, parseMarkdown, type Token } from '#/platform/markdown';
import { openUrl, toHttps } from '#/platform/open-url';

import { usePressableText } from '#/components/controls/touchable/usePressableText';

import { decodeEntities } from './decodeEntities';

type MarkdownElement = 'paragraph' | 'heading' | 'strong' | 'em' | 'link' | 'listItem' | 'text';

export interface MarkdownNode {
  children: ReactNode;
  /** The content of a link or strong part, without markup. */
  text?: string;
  href?: string;
  depth?: number;
  number?: number;
}

interface MarkdownProps {
  children: string;
  styles?: Partial<Record<MarkdownElement, StyleProp<TextStyle>>>;
  rules?: Partial<Record<MarkdownElement, (node: MarkdownNode) => ReactNode>>;
  onLinkPress?: (url: string, title: string) => unknown;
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
  { children, href = '', text = '', depth = 1, number }: MarkdownNode,
  { styles, onLinkPress = (url) => openUrl(url) }: MarkdownOptions,
): ReactNode => {
  const style = [defaultStyles[element], styles?.[element]];
  if (element === 'link') {
    const title = text.charAt(0).toUpperCase() + text.slice(1);
    return (
      <ContentLink onPress={() => onLinkPress(toHttps(href), title)} style={style}>
        {children}
      </ContentLink>
    );
  }
  if (element === 'listItem') {
    return (
      <View style={defaultStyles.row}>
        <Text
          aria-hidden={number === undefined}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={style}
        >
          {number === undefined ? '•  ' : `${number}. `}
        </Text>
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={[style, defaultStyles.listText]}>
          {children}
        </Text>
      </View>
    );
  }
  // Level 1 is the title of the page.
  const heading = element === 'heading' && {
    role: 'heading' as const,
    'aria-level': depth === 1 ? 2 : 3,
  };
  // Words within a text inherit its limit.
  const isBlock = element === 'paragraph' || element === 'heading';
  return (
    <Text {...heading} maxFontSizeMultiplier={isBlock ? MAX_FONT_SCALE : undefined} style={style}>
      {children}
    </Text>
  );
};

const renderElement = (element: MarkdownElement, node: MarkdownNode, options: MarkdownOptions) =>
  options.rules?.[element]?.(node) ?? renderDefault(element, node, options);

const BLOCK_TAG = /<(?:div|dl|h\d|ol|p|table|ul)\b/i;

/**
 * Returns the Markdown of a text with HTML blocks. Each element begins a new paragraph, except for
 * those within a sentence. Lines end only before the items of a Markdown list.
 */
const removeTags = (html: string): string =>
  html
    .replace(/<!--[^]*?-->|<(script|style)\b[^]*?<\/\1>/gi, '')
    .replace(/<\/?(?:a|b|em|font|i|small|span|strong|sub|sup|u)\b[^>]*>/gi, '')
    .replace(/\s+(?!\s|[-*] |\d+\. )/g, ' ')
    .replace(/ ?<br\b[^>]*> ?/gi, '\n')
    .replace(/(?: ?<[!/a-z][^>]*>)+ ?/gi, '\n\n')
    .replaceAll('<', '&lt;');

const renderTokens = (tokens: Token[] | undefined, options: MarkdownOptions): ReactNode =>
  tokens?.map((token, index) => <Fragment key={index}>{renderToken(token, options)}</Fragment>);

/**
 * `Token` includes a generic type, which prevents TypeScript from narrowing it by `type`.
 * `MarkedToken` does not.
 */
function renderToken(genericToken: Token, options: MarkdownOptions): ReactNode {
  const token = genericToken as MarkedToken;
  switch (token.type) {
    case 'heading':
      return renderElement(
        'heading',
        { children: renderTokens(token.tokens, options), depth: token.depth },
        options,
      );
    case 'link':
    case 'strong':
      return renderElement(
        token.type,
        {
          children: renderTokens(token.tokens, options),
          text: decodeEntities(removeBoldMarkup(token.text)),
          href: 'href' in token ? token.href : undefined,
        },
        options,
      );
    case 'paragraph':
      if (BLOCK_TAG.test(token.raw))
        return renderTokens(parseMarkdown(removeTags(token.raw)), options);
      return renderElement('paragraph', { children: renderTokens(token.tokens, options) }, options);
    case 'em':
      return renderElement('em', { children: renderTokens(token.tokens, options) }, options);
    case 'list':
      return (
        <View role="list" style={defaultStyles.blocks}>
          {token.items.map((item, index) => {
            const number = token.start === '' ? undefined : token.start + index;
            return (
              <View key={index} role="listitem">
                {renderElement(
                  'listItem',
                  { children: renderTokens(item.tokens, options), number },
                  options,
                )}
              </View>
            );
          })}
        </View>
      );
    case 'text':
      if (token.tokens) return renderTokens(token.tokens, options);
      return options.rules?.text || options.styles?.text
        ? renderElement('text', { children: decodeEntities(token.text) }, options)
        : decodeEntities(token.text);
    case 'br':
      return '\n';
    case 'blockquote':
      return renderTokens(token.tokens, options);
    case 'code':
      // Indented text is rarely code, but often HTML.
      return renderTokens(parseMarkdown(token.text.trimStart()), options);
    case 'html':
      if (token.block) return renderTokens(parseMarkdown(removeTags(token.text)), options);
      return /^<(?:br|dd|div|dt|h\d|li|p|td|th)\b/i.test(token.raw) ? '\n' : null;
    case 'table':
      // Phones are too narrow for columns, so each cell is a line that begins with its heading.
      return token.rows.map((cells, row) => (
        <Fragment key={row}>
          {renderElement(
            'paragraph',
            {
              children: cells.map(({ tokens }, column) => (
                <Fragment key={column}>
                  {column > 0 && '\n'}
                  {token.header[column]?.text && (
                    <Strong>{renderTokens(token.header[column].tokens, options)}: </Strong>
                  )}
                  {renderTokens(tokens, options)}
                </Fragment>
              )),
            },
            options,
          )}
        </Fragment>
      ));
    case 'space':
      return null;
    default:
      return 'text' in token ? decodeEntities(token.text) : null;
  }
}

const Markdown = ({ children, ...options }: MarkdownProps) => {
  const tokens = useMemo(() => parseMarkdown(children), [children]);
  return <View style={defaultStyles.blocks}>{renderTokens(tokens, options)}</View>;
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
