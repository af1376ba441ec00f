import { Platform, StyleSheet } from 'react-native';

import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';

interface Props {
  isRefreshing: boolean;
  onRefresh: () => unknown;
  color?: 'WHITE';
}

export const RefreshLink = ({ isRefreshing, onRefresh, color }: Props) => {
  const t = useTranslations();
  return Platform.OS === 'web' ? (
    <Link color={color} onPress={onRefresh} containerStyles={styles.link}>
      {t(isRefreshing ? 'NATIVE_MY_TRIPS_LOADING_TEXT' : 'NATIVE_FLIGHT_STATUS_REFRESH')}
    </Link>
  ) : null;
};

const styles = StyleSheet.create({ link: { alignSelf: 'center' } });
