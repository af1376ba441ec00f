import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { device } from '#/platform/device';
import { useImpression } from '#/platform/navigation';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const trackNoticeImpression = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(
    TrackingActions.trackImpressionBannerReinstalar({
      eventAction: 'TapNotificacionOn',
      eventCategory: 'BannerHome',
      eventLabel: await device.getUniqueId(),
      name: 'Instala la app nuevamente',
    }),
  );
};

interface Props {
  onImpression: () => void;
  onClose: () => void;
}

const PushUnavailableNotice = ({ onImpression, onClose }: Props) => {
  const t = useTranslations();
  useImpression(onImpression);
  const title = t('NATIVE_NOTIFICATIONS_REINSTALL_TITLE');
  return (
    <Card color={colors.OCEAN_BOAT_BLUE} padding={0} style={styles.card}>
      <Image accessible={false} source={images.HOME_UPDATE_TOKEN} style={styles.image} />
      <View style={styles.text}>
        <Text variant="strong" tone="inverse">
          {title}
        </Text>
        <Text tone="inverse">{t('NATIVE_NOTIFICATIONS_REINSTALL_DESCRIPCION')}</Text>
      </View>
      <ButtonIcon
        icon="CLOSE"
        fontSize={18}
        accessibilityLabel={`${t('NATIVE_BUTTON_CLOSE')}: ${title}`}
        onPress={onClose}
        style={styles.close}
      />
    </Card>
  );
};

const useHasNoToken = (): boolean => {
  const [hasNoToken, setHasNoToken] = useState(false);
  useEffect(() => {
    void getEngagementPlatformsIds().then(({ marketingCloudDeviceToken, hasFailed }) =>
      setHasNoToken(!marketingCloudDeviceToken && !hasFailed),
    );
  }, []);
  return hasNoToken;
};

/**
 * Tells the user that the device has no push token, so that alerts about gates can't arrive.
 * Several pages of Home show this notice, but it counts as seen once, and closes on all of them.
 */
export const usePushUnavailableNotice = (): ReactNode => {
  const dispatch = useDispatch<AppDispatch>();
  const hasNoToken = useHasNoToken();
  const [isClosed, setIsClosed] = useState(false);
  const isTold = useRef(false);
  return useMemo(() => {
    if (!hasNoToken || isClosed) return null;
    const tell = () => {
      if (!isTold.current) void dispatch(trackNoticeImpression());
      isTold.current = true;
    };
    return <PushUnavailableNotice onImpression={tell} onClose={() => setIsClosed(true)} />;
  }, [hasNoToken, isClosed, dispatch]);
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 32, height: 32, marginLeft: 12 },
  text: { flex: 1, gap: 4, paddingVertical: 12 },
  close: {
    alignSelf: 'stretch',
    paddingHorizontal: 12,
    borderLeftWidth: 1,
    borderColor: colors.TUFTS_BLUE,
  },
});
