/*
 * Centres a message in the free space of a page: an optional icon in a circle, a heading, a text
 * and buttons. Title and text share a live region, which gets them as one message, while the icon
 * and buttons stay outside it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { LiveRegion, Text } from '#/components/text';
import { colors, type GlyphName, metrics } from '#/config/theme';

interface PageMessageProps {
  icon?: GlyphName;
  title: string;
  /**
   * The title "No trips" and the text "Book one" are announced as "No trips. Book one". Without a
   * text, the message is the title alone.
   */
  text?: string;
  children?: ReactNode;
}

export const PageMessage = ({ icon, title, text, children }: PageMessageProps) => (
  <View style={styles.container}>
    {icon && (
      <View style={styles.circle}>
        <Icon name={icon} color="QV_LIGHT_BLUE" size={28} lineHeight={28} />
      </View>
    )}
    <LiveRegion message={[title, text].filter(Boolean).join('. ')} style={styles.texts}>
      <Text variant="heading" center level={2}>
        {title}
      </Text>
      {text !== undefined && (
        <Text tone="secondary" center>
          {text}
        </Text>
      )}
    </LiveRegion>
    {children && <View style={styles.buttons}>{children}</View>}
  </View>
);

/**
 * `flexGrow` lets the container take the height left in a scroll view whose content grows too, as
 * in `Page`. Without it, the message would stick to the top.
 */
const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: metrics.padding,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: 32,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  texts: { gap: 8 },
  buttons: { alignSelf: 'stretch', gap: 12 },
});
