/*
 * Provides the two layout wrappers the sample pages share: a titled card, and a wrapping row with
 * an optional caption.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';

/**
 * The card's `gap` spaces the children, so sections can list components without margins of their
 * own.
 */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text level={2} variant="heading" style={styles.title}>
      {title}
    </Text>
    <Card padding={16} style={styles.card}>
      {children}
    </Card>
  </View>
);

/**
 * A missing or empty `name` renders null. Using `&&` instead would leave an empty string directly
 * inside a View, which React Native doesn't allow outside Text.
 */
export const Row = ({ name, children }: { name?: string; children: ReactNode }) => (
  <View style={styles.rowWithName}>
    {name ? (
      <Text variant="caption" tone="secondary">
        {name}
      </Text>
    ) : null}
    <View style={styles.row}>{children}</View>
  </View>
);

/**
 * The shadow properties take effect on iOS, while `elevation` gives the card its shadow on
 * Android.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingTop: 24 },
  title: { marginBottom: 12 },
  card: {
    gap: 16,
    shadowColor: colors.QV_BRAND_BLUE,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.08,
    shadowRadius: 12,
    elevation: 2,
  },
  rowWithName: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
