import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { Skeleton } from '#/components/page/Skeleton';

export const FlightsSkeleton = () => (
  <View style={styles.list}>
    {[0, 1, 2, 3, 4].map((index) => (
      <Card key={index} padding={16} style={styles.card}>
        <View style={styles.times}>
          <Skeleton width={140} height={24} />
          <Skeleton width={110} height={14} />
        </View>
        <Skeleton width={70} height={24} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 16 },
  card: { flexDirection: 'row', justifyContent: 'space-between' },
  times: { gap: 8 },
});
