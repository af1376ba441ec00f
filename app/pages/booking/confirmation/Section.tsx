import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text } from '#/components/text';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card padding={16} style={[softShadow, styles.section]}>
    <Text variant="title" level={2}>
      {title}
    </Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({ section: { gap: 12 } });
