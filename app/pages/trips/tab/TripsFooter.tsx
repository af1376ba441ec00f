import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { PreviousTripsButton } from './PreviousTripsButton';
import { RefreshLink } from './RefreshLink';

interface Props {
  numPreviousTrips: number;
  onAdd: () => unknown;
  isRefreshing: boolean;
  onRefresh: () => unknown;
}

export const TripsFooter = memo((props: Props) => {
  const { numPreviousTrips, onAdd, isRefreshing, onRefresh } = props;
  const t = useTranslations();
  return (
    <>
      <View style={styles.before}>
        <PreviousTripsButton color="WHITE" count={numPreviousTrips} />
        <RefreshLink color="WHITE" {...{ isRefreshing, onRefresh }} />
      </View>
      <View style={styles.panel}>
        <View style={styles.caption}>
          <Icon name="PLANE" color="GREY" size={20} lineHeight={22} />
          <Text style={styles.text}>{t('NATIVE_MY_TRIPS_ADD_TRIP_CAPTION')}</Text>
        </View>
        <ButtonGeneral color="QV_LIGHT_BLUE" onPress={onAdd} size="big" type="outline">
          {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
        </ButtonGeneral>
        {Platform.OS === 'ios' && <View style={styles.beyond} />}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  before: { gap: 8, padding: 16 },
  panel: { ...softShadow, flexGrow: 1, gap: 12, padding: 16, backgroundColor: colors.WHITE },
  beyond: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    height: 400,
    backgroundColor: colors.WHITE,
  },
  caption: { flexDirection: 'row', gap: 12 },
  text: { flex: 1 },
});
