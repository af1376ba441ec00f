import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';

interface Props {
  name: string;
  /** Among all, such as "1/3". */
  place: string;
  /** Stands beside the name. */
  mark?: ReactNode;
  children: ReactNode;
}

/** What one of several travellers can ask for, under the name. */
export const PassengerCard = ({ name, place, mark, children }: Props) => {
  const t = useTexts();
  return (
    // Each field brings its own room below.
    <Card role="group" aria-label={name} paddingVertical={0} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.name}>
          <Text variant="caption" tone="quiet">{`${t('NATIVE_FFPAGE_PAX')} ${place}`}</Text>
          <Text variant="title" level={2}>
            {name}
          </Text>
        </View>
        {mark}
      </View>
      {children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 20 },
  name: { flex: 1 },
});
