import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Icon } from '#/components/controls/icon';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTexts } from '#/components/text';

import { PreviousTripsButton } from './PreviousTripsButton';
import { RefreshLink } from './RefreshLink';

interface Props {
  numPreviousTrips: number;
  onAdd: () => unknown;
  isRefreshing: boolean;
  onRefresh: () => unknown;
}

/** Follows the last trip of the list: the way to a further one, and the trips before. */
export const TripsFooter = memo((props: Props) => {
  const { numPreviousTrips, onAdd, isRefreshing, onRefresh } = props;
  const t = useTexts();
  return (
    <View style={styles.footer}>
      <Card style={styles.card}>
        <View style={styles.caption}>
          <Icon name="PLANE" color="GREY" size={20} lineHeight={22} />
          <Text style={styles.words}>{t('NATIVE_MY_TRIPS_ADD_TRIP_CAPTION')}</Text>
        </View>
        <ButtonGeneral color="QV_LIGHT_BLUE" onPress={onAdd} size="big" type="outline">
          {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
        </ButtonGeneral>
      </Card>
      <View>
        <PreviousTripsButton count={numPreviousTrips} />
        <RefreshLink {...{ isRefreshing, onRefresh }} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  footer: { gap: 16 },
  card: { ...softShadow, gap: 12 },
  caption: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
});
