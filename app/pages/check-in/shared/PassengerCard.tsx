import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';

interface Props {
  name: string;
  position: string;
  children: ReactNode;
}

export const PassengerCard = ({ name, position, children }: Props) => {
  const t = useTranslations();
  return (
    <Card role="group" aria-label={name} paddingVertical={0} style={styles.card}>
      <View style={styles.header}>
        <Text variant="caption" tone="secondary">{`${t('NATIVE_FFPAGE_PAX')} ${position}`}</Text>
        <Text variant="title" level={2}>
          {name}
        </Text>
      </View>
      {children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  header: { paddingTop: 20 },
});
