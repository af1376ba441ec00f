import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Card from '#/components/layout/card/Card';
import { Text } from '#/components/text';

interface Props {
  icon: ReactNode;
  title: string;
  text: string;
  children?: ReactNode;
}

export const RequirementCard = ({ icon, title, text, children }: Props) => (
  <Card style={styles.section}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.text}>
      <Text variant="title" level={2}>
        {title}
      </Text>
      <Markdown>{text}</Markdown>
      {children}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  section: { flexDirection: 'row', gap: 16 },
  icon: { width: 34, alignItems: 'center' },
  text: { flex: 1, gap: 8 },
});
