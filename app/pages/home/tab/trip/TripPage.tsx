import { memo } from 'react';
import { Platform, RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Text, useTexts } from '#/components/text';
import { Touchable } from '#/components/controls/touchable';
import { useWork } from '#/components/controls/touchable/useWork';
import { colors } from '#/config/theme';
import type { CallingScreen } from '#/flows/engine/Page';
import { getLastUpdatedString } from '#/models/trips/nextLeg';
import type { AppDispatch } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import type { TimedLeg } from '#/store/trips/legTimes';

import { DocumentNotices } from '#/components/trip/document-notices';
import { LegOffers } from '#/components/trip/offers';
import { refreshHome } from '../refreshHome';
import { NoAlertsNotice } from './NoAlertsNotice';
import { ReminderOffer } from './ReminderOffer';
import { TripCard } from './TripCard';

import { useCarOffer } from './useCarOffer';
import { useFreshStatus } from './useFreshStatus';

interface Props {
  trip: TimedLeg;
  isCurrent: boolean;
  screen: CallingScreen;
  /** Called when something opens after which the traveller comes back to this card. */
  onLeave: () => void;
}

const TripContent = ({ trip, isCurrent, screen, onLeave }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const refreshStatus = useFreshStatus(trip, isCurrent);
  const [isRefreshing, refresh] = useWork(() =>
    Promise.all([dispatch(refreshHome()), refreshStatus()]),
  );
  useCarOffer(trip, isCurrent);
  const refreshed = t('NATIVE_HOME_REFRESHED', {
    time: getLastUpdatedString(trip.pnr.updatedTime ?? undefined, language),
  });

  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={colors.WHITE} />
      }
    >
      <TripCard trip={trip} screen={screen} onLeave={onLeave} />
      <DocumentNotices pnr={trip.pnr} leg={trip.leg} />
      <ReminderOffer {...trip} />
      <NoAlertsNotice />
      <LegOffers trip={trip} screen={screen} />
      <View style={styles.foot}>
        <Text variant="caption" tone="light">
          {refreshed}
        </Text>
        {/* A browser's page cannot be pulled down. */}
        {Platform.OS === 'web' && (
          <Touchable disabled={isRefreshing} onPress={refresh} style={styles.refresh}>
            <Text variant="caption" tone="light" style={styles.underlined}>
              {t('NATIVE_FLIGHT_STATUS_REFRESH')}
            </Text>
          </Touchable>
        )}
      </View>
    </ScrollView>
  );
};

/**
 * A leg of a coming trip, with all that helps on the way. The memo stands around the content: React does not
 * renew effect events inside of one.
 */
export const TripPage = memo((props: Props) => <TripContent {...props} />);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingTop: 8 },
  foot: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: colors.QV_BRAND_DARK_BLUE_ALPHA_70,
  },
  refresh: { justifyContent: 'center', minHeight: 44, marginVertical: -6, paddingLeft: 8 },
  underlined: { textDecorationLine: 'underline' },
});
