import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { ScreenReaderAnnouncement, Text, useTranslations } from '#/components/text';
import { getLastUpdatedString } from '#/models/trips/nextLeg';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useMinute } from '#/platform/clock/useMinute';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getLanguage } from '#/store/sessionSelectors';
import { useIsOnline } from '#/store/storeHooks';

interface Props {
  pnr: PNRUIModel;
  isRefreshing: boolean;
  onRefresh: () => unknown;
}

/**
 * Shows how old the data of a trip is. In browsers it also has a refresh button, because a page
 * cannot be pulled down there.
 */
export const LastUpdate = ({ pnr, isRefreshing, onRefresh }: Props) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const isOnline = useIsOnline();
  useMinute();
  const time = getLastUpdatedString(pnr.updatedTime, language);
  const text = isRefreshing ? t('NATIVE_HOME_REFRESHING') : t('NATIVE_HOME_REFRESHED', { time });

  // Screen readers announce a refresh, but not that the data is a minute older.
  const [announcement, setAnnouncement] = useState('');
  const announce = useEffectEvent(() => {
    if (isRefreshing || announcement) setAnnouncement(text);
  });
  useEffect(() => announce(), [isRefreshing]);
  return (
    <View style={styles.row}>
      <ScreenReaderAnnouncement message={announcement} />
      <Text variant="caption" tone="secondary" style={styles.text}>
        <Icon name="LAST_UPDATED" color="GREY" size={10} lineHeight={14} /> {text}
      </Text>
      {Platform.OS === 'web' && isOnline && (
        // The button stays while the trip is refreshing, so that it does not lose the keyboard
        // focus.
        <Touchable
          aria-busy={isRefreshing}
          aria-label={t('NATIVE_FLIGHT_STATUS_REFRESH')}
          onPress={() => (isRefreshing ? undefined : onRefresh())}
          style={[styles.refresh, isRefreshing && styles.invisible]}
        >
          <Icon name="TRY_AGAIN" color="QV_LIGHT_BLUE" size={16} lineHeight={20} />
        </Touchable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    alignSelf: 'center',
    maxWidth: '100%',
    minHeight: 32,
  },
  refresh: {
    justifyContent: 'center',
    minHeight: 44,
    marginVertical: -6,
    marginRight: -3,
    paddingLeft: 3,
  },
  text: { flexShrink: 1, textAlign: 'right' },
  invisible: { opacity: 0 },
});
