import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { Notice } from '#/components/page/Notice';
import { Text, useTranslations } from '#/components/text';

import { useCallAirlineAction } from './useCallAirlineAction';
import { useTripRefresh } from './useTripRefresh';

export const UnshownTripNotice = ({ pnrCode }: { pnrCode: string }) => {
  const t = useTranslations();
  const [isRefreshing, refresh] = useTripRefresh();
  return (
    <View style={styles.container}>
      <Notice
        kind="warning"
        title={t('NATIVE_MY_TRIPS_UNSHOWN_TITLE', { code: pnrCode })}
        action={useCallAirlineAction()}
      >
        <Text>{t('NATIVE_MY_TRIPS_UNSHOWN_TEXT')}</Text>
        <Link onPress={refresh}>
          {t(isRefreshing ? 'NATIVE_MY_TRIPS_LOADING_TEXT' : 'NATIVE_SCREEN_FAILURE_RETRY')}
        </Link>
      </Notice>
    </View>
  );
};

const styles = StyleSheet.create({ container: { marginTop: 8, marginHorizontal: 16 } });
