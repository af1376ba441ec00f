/*
 * Draws grey placeholders in the layout of a flight list while a search runs. The header starts as
 * two bars and changes to a text once useIsLong reports a long wait. One flight shape is drawn at
 * once and the second follows in a deferred render, which keeps the first response quick.
 */
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Skeleton } from '#/components/page/Skeleton';
import { useIsLong } from '#/components/page/useIsLong';
import { Text, useTexts } from '#/components/text';
import { colors, metrics } from '#/config/theme';

/**
 * Threshold handed to useIsLong.
 */
const LONG_WAIT = 5000;

/**
 * Four rows of placeholders, spread to both edges by the row style. The 26 high block has a radius
 * of 13, half its height, which makes it a pill.
 */
const FlightShape = () => (
  <Card marginBottom={12} style={styles.card}>
    <View style={styles.row}>
      <Skeleton height={16} width={72} />
      <Skeleton borderRadius={13} height={26} width={96} />
    </View>
    <View style={styles.row}>
      <Skeleton height={36} width={72} />
      <Skeleton height={2} width="30%" />
      <Skeleton height={36} width={72} />
    </View>
    <View style={styles.row}>
      <Skeleton height={24} width={64} />
      <Skeleton height={24} width={64} />
    </View>
    <View style={styles.row}>
      <Skeleton height={32} width={88} />
      <Skeleton height={32} width={88} />
    </View>
  </Card>
);

/** The shape of the flights that are being looked for. */
export const Searching = () => {
  const t = useTexts();
  // The text that replaces the bars is a polite live region, so a screen reader can announce it
  // without interrupting.
  const isLong = useIsLong(LONG_WAIT);
  // The press is answered by the first flight's shape.
  const isWhole = useDeferredValue(true, false);
  return (
    <View accessibilityLabel={t('NATIVE_A11Y_LOADING')} role="progressbar" style={styles.page}>
      <View style={styles.header}>
        {isLong ? (
          <Text aria-live="polite" tone="quiet">
            {t('NATIVE_FLIGHT_STATUS_LONG_WAIT')}
          </Text>
        ) : (
          <>
            <Skeleton height={22} width="70%" />
            <Skeleton height={14} width={96} />
          </>
        )}
      </View>
      <FlightShape />
      {isWhole && <FlightShape />}
    </View>
  );
};

/**
 * The header bars take 22 + 8 + 14 = 44, less than the minHeight of 48, so a single line of text
 * can take their place without moving the shapes below. The page hides whatever runs past its
 * lower edge.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    overflow: 'hidden',
    padding: metrics.padding,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  header: { gap: 8, minHeight: 48, marginBottom: 12 },
  card: { ...softShadow, gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
