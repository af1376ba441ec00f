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

const createFontStyle = (size: number, lineHeight: number, fontFamily: string): TextStyle => ({
  fontFamily,
  fontSize: scaled(size),
  lineHeight: scaled(lineHeight),
});

/**
 * Also used by components that need the font without the `Text` below, such as labels with a custom
 * style.
 */
export const variants = StyleSheet.create({
  /** Airports, times and greetings. */
  display: {
    ...createFontStyle(34, 42, fonts.NEUEHAASUNICAPRO_LIGHT),
    fontVariant: ['tabular-nums'],
  },
  heading: createFontStyle(22, 28, fonts.NEUEHAASUNICAPRO_LIGHT),
  title: createFontStyle(16, 22, fonts.NEUEHAASUNICAPRO_MEDIUM),
  /** The introduction of a page, and names of rows that can be pressed. */
  lead: createFontStyle(16, 22, fonts.NEUEHAASUNICAPRO_REGULAR),
  body: createFontStyle(14, 20, fonts.NEUEHAASUNICAPRO_REGULAR),
  /** Emphasized words within a text, and names of rows. */
  strong: createFontStyle(14, 20, fonts.NEUEHAASUNICAPRO_MEDIUM),
  caption: createFontStyle(12, 17, fonts.NEUEHAASUNICAPRO_REGULAR),
  /** The main times or the price of a card or row. */
  time: {
    ...createFontStyle(20, 26, fonts.NEUEHAASUNICAPRO_MEDIUM),
    fontVariant: ['tabular-nums'],
  },
  /** Prices, times and seats that are aligned in columns or change in place. */
  figure: {
    ...createFontStyle(16, 22, fonts.NEUEHAASUNICAPRO_MEDIUM),
    fontVariant: ['tabular-nums'],
  },
});

/**
 * Large texts grow less with the device's font scale, as they would leave no space for the rest.
 */
const maxFontScales = { display: 1.3, heading: 1.5, time: 1.6 };

const getMaxFontScale = (variant: TextVariant, size = 0): number => {
  if (size >= 30) return maxFontScales.display;
  return variant in maxFontScales
    ? maxFontScales[variant as keyof typeof maxFontScales]
    : MAX_FONT_SCALE;
};

const getLimitedSize = (variant: TextVariant, maxFontScale: number, size?: number) => {
  const shrinkFactor = getFontShrinkFactor(maxFontScale);
  const { fontSize = 0, lineHeight = 0 }: TextStyle = size
    ? { fontSize: scaled(size), lineHeight: scaled(size * 1.25) }
    : variants[variant];
  return (
    (size !== undefined || shrinkFactor < 1) && {
      fontSize: shrinkFactor * fontSize,
      lineHeight: shrinkFactor * lineHeight,
    }
  );
};

export const tones = StyleSheet.create({
  default: { color: colors.QV_BRAND_BLUE },
  secondary: { color: colors.GREY },
  link: { color: colors.QV_LIGHT_BLUE },
  success: { color: colors.QV_GREEN },
  warning: { color: colors.QV_ORANGE },
  error: { color: colors.QV_RED },
  /** On dark backgrounds, images and filled buttons. */
  inverse: { color: colors.WHITE },
});

export type TextVariant = keyof typeof variants;
export type TextTone = keyof typeof tones;

type TypographyKey = 'color' | 'fontFamily' | 'fontSize' | 'fontWeight' | 'lineHeight';
type LayoutStyle = Omit<TextStyle, TypographyKey> & { [Name in TypographyKey]?: undefined };

export interface TextProps extends Omit<NativeTextProps, 'style' | 'aria-live'> {
  variant?: TextVariant;
  tone?: TextTone;
  size?: number;
  /** A color that comes with the data, such as that of a fare or a banner. Replaces the tone. */
  color?: string;
  level?: 1 | 2 | 3;
  center?: boolean;
  'aria-live'?: 'polite' | 'assertive';
  style?: StyleProp<LayoutStyle>;
}

/** Unlike `View`, React Native's `Text` does not support `aria-live` on phones. */
const liveRegionProp = Platform.OS === 'web' ? 'aria-live' : 'accessibilityLiveRegion';

const LiveText = (props: NativeTextProps) => {
  useAnnounceChanges(Children.toArray(props.children).join(''));
  return <NativeText {...props} />;
};

/**
 * Keeps "check-in" on one line, as browsers break lines at the hyphen. The text itself does not
 * change, so that search and screen readers still find the word.
 */
const preventHyphenBreaks = (children: ReactNode): ReactNode => {
  if (Platform.OS !== 'web' || typeof children !== 'string') return children;
  const parts = children.split(/(check-in)/i);
  if (parts.length === 1) return children;
  return parts.map((part, index) =>
    index % 2 ? (
      // oxlint-disable-next-line react/no-array-index-key -- the parts of a text have no other name
      <NativeText key={index} style={styles.unbroken}>
        {part}
      </NativeText>
    ) : (
      part
    ),
  );
};

export const Text = memo(
  ({
    variant = 'body',
    tone = 'default',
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
    const TextComponent = live ? LiveText : NativeText;
    return (
      <TextComponent
        {...(level && { role: 'heading', 'aria-level': level })}
        {...(live && { [liveRegionProp]: live })}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        {...others}
        style={[
          variants[variant],
          getLimitedSize(variant, maxFontSizeMultiplier ?? Infinity, size),
          tones[tone],
          color && { color },
          center && styles.center,
          style,
        ]}
      >
        {live ? children : preventHyphenBreaks(children)}
      </TextComponent>
    );
  },
);

const styles = StyleSheet.create({
  center: {
    textAlign: 'center',
    ...Platform.select({ web: { textWrap: 'balance' } }),
  },
  unbroken: { textAlign: 'auto', ...Platform.select({ web: { whiteSpace: 'nowrap' } }) },
});
