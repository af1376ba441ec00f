/*
 * Parses Markdown into a tree of tokens with `marked` and turns it into React Native elements by
 * recursion. `drawToken` chooses the element for a token, `drawAll` draws the tokens inside it,
 * and `draw` lets a rule of the caller take the place of the usual drawing. The caller's styles
 * and rules are handed down through these calls as `look`.
 */
import { lexer, type MarkedToken, type Token } from 'marked';
import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';
import { openAddress } from '#/platform/open-address';

import { usePressableText } from '../touchable/usePressableText';

/** The kinds of element whose look can be changed, or whose drawing can be replaced. */
export type MarkdownElement =
  'paragraph' | 'heading' | 'strong' | 'em' | 'link' | 'listItem' | 'text';

/**
 * What a rule receives. The children are already drawn, with the same styles and rules, so the
 * rule only has to place them.
 */
export interface MarkdownPiece {
  children: ReactNode;
  /** Of a link. */
  href?: string;
  /** Of a heading, from 1. */
  depth?: number;
  /** Of an item of a numbered list. */
  number?: number;
}

export interface MarkdownProps {
  children: string;
  /** Laid over the usual look of an element. */
  styles?: Partial<Record<MarkdownElement, StyleProp<TextStyle>>>;
  /** Draw an element in place of the usual way. */
  rules?: Partial<Record<MarkdownElement, (piece: MarkdownPiece) => ReactNode>>;
}

type Look = Pick<MarkdownProps, 'styles' | 'rules'>;

interface ContentLinkProps extends MarkdownPiece {
  href: string;
  style: StyleProp<TextStyle>;
}

/**
 * It must be a component, because `usePressableText` is a hook, and the drawing functions run in
 * loops and conditions where hooks are not allowed.
 */
const ContentLink = ({ href, style, children }: ContentLinkProps) => (
  <Text {...usePressableText(() => openAddress(href))} role="link" style={style}>
    {children}
  </Text>
);

const usualDrawing = (
  element: MarkdownElement,
  { children, href = '', number }: MarkdownPiece,
  style: StyleProp<TextStyle>,
): ReactNode => {
  // The later style wins, so the caller's style overrides single properties and keeps the rest of
  // the usual look.
  const look = [usual[element], style];
  if (element === 'link') {
    return (
      <ContentLink href={href} style={look}>
        {children}
      </ContentLink>
    );
  }
  // The marker and the content are separate texts in a row, so wrapped lines start beside the
  // marker and not below it.
  if (element === 'listItem') {
    return (
      <View style={usual.row}>
        <Text style={look}>{number === undefined ? '•  ' : `${number}. `}</Text>
        <Text style={[look, usual.listText]}>{children}</Text>
      </View>
    );
  }
  return (
    <Text role={element === 'heading' ? 'heading' : undefined} style={look}>
      {children}
    </Text>
  );
};

/**
 * A rule that returns `null` or `undefined` falls back to the usual drawing. To hide an element,
 * it has to return `false`. The caller's style for the element is not passed to its rule.
 */
const draw = (element: MarkdownElement, piece: MarkdownPiece, { styles, rules }: Look) =>
  rules?.[element]?.(piece) ?? usualDrawing(element, piece, styles?.[element]);

/**
 * `Text` shows a string as it is, so entities that are left in it would be visible to the reader.
 */
const entities: Readonly<Record<string, string>> = {
  '&amp;': '&',
  '&gt;': '>',
  '&lt;': '<',
  '&nbsp;': '\u00a0',
  '&quot;': '"',
  '&#39;': "'",
};
/**
 * Replaces in a single pass, so an escaped ampersand followed by `lt;` becomes `&lt;` and is not
 * decoded a second time. Entities outside the list stay as they are.
 */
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
      return draw('link', { children: drawAll(token.tokens, look), href: token.href }, look);
    case 'paragraph':
    case 'strong':
    case 'em':
      return draw(token.type, { children: drawAll(token.tokens, look) }, look);
    case 'list':
      return token.items.map((item, index) => {
        // Only a numbered list has a number as its start. If that is 3, the items get 3, 4 and 5,
        // whatever numbers the source gives the later ones.
        const number = token.start === '' ? undefined : token.start + index;
        return (
          <Fragment key={index}>
            {draw('listItem', { children: drawAll(item.tokens, look), number }, look)}
          </Fragment>
        );
      });
    case 'text':
      // The text of a list item can contain further tokens, such as emphasis. The rule and the
      // style for `text` then apply to the innermost texts and not to this wrapper.
      if (token.tokens) return drawAll(token.tokens, look);
      // Without a rule or a style, the plain string is enough, as it takes on the look of the
      // `Text` around it.
      return look.rules?.text || look.styles?.text
        ? draw('text', { children: decode(token.text) }, look)
        : decode(token.text);
    case 'br':
      return '\n';
    case 'html':
      // An inline tag is a token of its own, so the words between two dropped tags are still
      // shown. A block of HTML is one token and disappears together with its text.
      return /^<br/i.test(token.raw) ? '\n' : null;
    case 'space':
      return null;
    // Kinds without a case, such as code, show their plain text. A horizontal rule has no text and
    // draws nothing.
    default:
      return 'text' in token ? decode(token.text) : null;
  }
}

/** A text of the content service in Markdown: paragraphs, headings, lists, emphasis and links. */
const Markdown = ({ children, styles, rules }: MarkdownProps) => {
  // New styles or rules draw the same tokens again without parsing the text again.
  const tokens = useMemo(() => lexer(children), [children]);
  return <View style={usual.blocks}>{drawAll(tokens, { styles, rules })}</View>;
};

const { fontMedium, fontSmall, getScaledRoundedValue } = metrics;

/**
 * `text` is empty, but gives `usual[element]` an entry for every kind of element.
 */
const usual = StyleSheet.create({
  blocks: { gap: 10 },
  paragraph: {
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: fontSmall,
    lineHeight: getScaledRoundedValue(21),
    color: colors.QV_BRAND_BLUE,
  },
  heading: {
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: fontMedium,
    color: colors.QV_BRAND_BLUE,
  },
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  em: { fontStyle: 'italic' },
  link: { color: colors.Link_Blue_A11y, textDecorationLine: 'underline' },
  listItem: {
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: fontSmall,
    lineHeight: getScaledRoundedValue(21),
    color: colors.QV_BRAND_BLUE,
  },
  listText: { flex: 1 },
  row: { flexDirection: 'row' },
  text: {},
});

/**
 * Objects for `styles` or `rules` that the caller creates while rendering are new each time, and
 * `memo` then has no effect.
 */
export default memo(Markdown);
