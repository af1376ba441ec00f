import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { Text } from '#/components/text';

const STEP_COUNT = 6;
const SIZE = 20;

interface Props {
  stepNumber: number;
  title: string;
  children: ReactNode;
}

export const HoldCartSection = ({ stepNumber, title, children }: Props) => (
  <Card padding={16} style={styles.card}>
    <View style={styles.header}>
      <Text variant="title" size={SIZE}>
        {stepNumber}
        <Text variant="title" size={SIZE} tone="secondary">
          /{STEP_COUNT}
        </Text>
      </Text>
      <Text variant="title" size={SIZE} level={2} style={styles.title}>
        {title}
      </Text>
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  title: { flex: 1 },
});
