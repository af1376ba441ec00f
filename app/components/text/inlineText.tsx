import { type ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';

import { usePressableText } from '#/components/controls/touchable/usePressableText';
import { colors, fonts } from '#/config/theme';

import { type TextTone, tones } from './Text';

/** Use it inside a `Text`, from which it inherits the size. */
export const Strong = ({ tone, children }: { tone?: TextTone; children: ReactNode }) => (
  <Text style={[styles.strong, tone && tones[tone]]}>{children}</Text>
);

/** Highlights every second part of a split text. Use it inside a `Text`. */
export const HighlightedParts = ({ parts }: { parts: readonly string[] }) =>
  parts.map((part, index) =>
    index % 2 ? (
      <Strong key={index} tone="success">
        {part}
      </Strong>
    ) : (
      part
    ),
  );

interface TextLinkProps {
  tone?: TextTone;
  onPress: () => unknown;
  children: ReactNode;
}

/** Use it inside a `Text`, from which it inherits the size. */
export const TextLink = ({ tone, onPress, children }: TextLinkProps) => (
  <Text {...usePressableText(onPress)} role="link" style={[styles.link, tone && tones[tone]]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  strong: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  link: { color: colors.QV_LIGHT_BLUE, textDecorationLine: 'underline' },
});
