import { Children, memo, type ReactNode } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text as NativeText,
  type TextProps as NativeTextProps,
  type TextStyle,
} from 'react-native';

import { colors, fonts, MAX_FONT_SCALE, metrics } from '#/config/theme';
import { getFontShrinkFactor } from '#/platform/font-scale';

import { useAnnounceChanges } from './useAnnounceChanges';

const { getScaledRoundedValue: scaled } = metrics;

/** Lines with air between them; a text that grows by the device's settings takes them along. */
const type = (size: number, lineHeight: number, fontFamily: string): TextStyle => ({
  fontFamily,
  fontSize: scaled(size),
  lineHeight: scaled(lineHeight),
});

/** For what draws its text by itself, such as a label whose style others can change. */
export const variants = StyleSheet.create({
  /** Airports, times and greetings, readable at arm's length. */
  display: {
    ...type(34, 42, fonts.NEUEHAASUNICAPRO_LIGHT),
    fontVariant: ['tabular-nums'],
  },
  heading: type(22, 28, fonts.NEUEHAASUNICAPRO_LIGHT),
  title: type(16, 22, fonts.NEUEHAASUNICAPRO_MEDIUM),
  /** What opens a page, and the name of a row that can be pressed. */
  lead: type(16, 22, fonts.NEUEHAASUNICAPRO_REGULAR),
  body: type(14, 20, fonts.NEUEHAASUNICAPRO_REGULAR),
  /** What counts within a text, and the name of a row. */
  strong: type(14, 20, fonts.NEUEHAASUNICAPRO_MEDIUM),
  caption: type(12, 17, fonts.NEUEHAASUNICAPRO_REGULAR),
  /** The times or the price that a card or a row is about. */
  time: {
    ...type(20, 26, fonts.NEUEHAASUNICAPRO_MEDIUM),
    fontVariant: ['tabular-nums'],
  },
  /** Prices, times and seats that line up or change in place. */
  figure: {
    ...type(16, 22, fonts.NEUEHAASUNICAPRO_MEDIUM),
    fontVariant: ['tabular-nums'],
  },
});

/** How far a text grows with the device's settings. What is large by itself would leave no room for the rest. */
const maxFontScales = { display: 1.3, heading: 1.5, time: 1.6 };

const getMaxFontScale = (variant: TextVariant, size = 0): number => {
  if (size >= 30) return maxFontScales.display;
  return variant in maxFontScales
    ? maxFontScales[variant as keyof typeof maxFontScales]
    : MAX_FONT_SCALE;
};

const limitSize = (variant: TextVariant, most: number, size?: number) => {
  const share = getFontShrinkFactor(most);
  const { fontSize = 0, lineHeight = 0 }: TextStyle = size
    ? { fontSize: scaled(size), lineHeight: scaled(size * 1.25) }
    : variants[variant];
  return (
    (size !== undefined || share < 1) && {
      fontSize: share * fontSize,
      lineHeight: share * lineHeight,
    }
  );
};

export const tones = StyleSheet.create({
  ink: { color: colors.QV_BRAND_BLUE },
  quiet: { color: colors.GREY },
  link: { color: colors.QV_LIGHT_BLUE },
  good: { color: colors.QV_GREEN },
  late: { color: colors.QV_ORANGE },
  urgent: { color: colors.QV_RED },
  /** On ink, on a picture or on a filled button. */
  light: { color: colors.WHITE },
});

export type TextVariant = keyof typeof variants;
export type TextTone = keyof typeof tones;

type Looks = 'color' | 'fontFamily' | 'fontSize' | 'fontWeight' | 'lineHeight';
type Placement = Omit<TextStyle, Looks> & { [Name in Looks]?: undefined };

export interface TextProps extends Omit<NativeTextProps, 'style' | 'aria-live'> {
  variant?: TextVariant;
  tone?: TextTone;
  /** In place of that of the variant, whose face stays. */
  size?: number;
  /** A colour that comes with the data, such as that of a fare or a banner, in place of a tone. */
  color?: string;
  /** Makes the text a heading of this level for those who jump from one to the next. */
  level?: 1 | 2 | 3;
  center?: boolean;
  'aria-live'?: 'polite' | 'assertive';
  /** For its place among others; its looks come from the variant and the tone. */
  style?: StyleProp<Placement>;
}

/** Unlike views, the phones' texts pass on the older name only. */
const liveRegion = Platform.OS === 'web' ? 'aria-live' : 'accessibilityLiveRegion';

/** Words that change in place, such as a count. Screen readers say what they have become. */
const LiveText = (props: NativeTextProps) => {
  useAnnounceChanges(Children.toArray(props.children).join(''));
  return <NativeText {...props} />;
};

/** Browsers would break a line at the hyphen. The words stay one text for search and for screen readers. */
const preventHyphenBreaks = (children: ReactNode): ReactNode => {
  if (Platform.OS !== 'web' || typeof children !== 'string') return children;
  const parts = children.split(/(check-in)/i);
  if (parts.length === 1) return children;
  return parts.map((part, index) =>
    index % 2 ? (
      // oxlint-disable-next-line react/no-array-index-key -- the parts of a text have no other name
      <NativeText key={index} style={styles.whole}>
        {part}
      </NativeText>
    ) : (
      part
    ),
  );
};

/** Every text of the app. Most stay as they are when something beside them changes. */
export const Text = memo(
  ({
    variant = 'body',
    tone = 'ink',
    size,
    color,
    level,
    center = false,
    'aria-live': live,
    maxFontSizeMultiplier = getMaxFontScale(variant, size),
    style,
    children,
    ...others
  }: TextProps) => {
    const Words = live ? LiveText : NativeText;
    return (
      <Words
        {...(level && { role: 'heading', 'aria-level': level })}
        {...(live && { [liveRegion]: live })}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        {...others}
        style={[
          variants[variant],
          limitSize(variant, maxFontSizeMultiplier ?? Infinity, size),
          tones[tone],
          color && { color },
          center && styles.center,
          style,
        ]}
      >
        {live ? children : preventHyphenBreaks(children)}
      </Words>
    );
  },
);

const styles = StyleSheet.create({
  center: {
    textAlign: 'center',
    // No last word alone on its line.
    ...Platform.select({ web: { textWrap: 'balance' } }),
  },
  whole: { textAlign: 'auto', ...Platform.select({ web: { whiteSpace: 'nowrap' } }) },
});
