import { StyleSheet, View } from 'react-native';

import { Text, type TextTone, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { type ColorKey, colors } from '#/config/theme';
import type { ShownStatus } from '#/models/trips/legProgress';

interface StatusLook {
  text: TranslationKey;
  tone: TextTone;
  background: ColorKey;
}

const looksByStatus: Readonly<Record<ShownStatus, StatusLook>> = {
  BOARDING: { text: 'NATIVE_HOME_BOARDING', tone: 'warning', background: 'QV_CREAM' },
  ON_TIME: { text: 'NATIVE_HOME_ON_TIME', tone: 'success', background: 'QV_LIGHT_GREEN' },
  DELAYED: { text: 'TRANSACT_FS_DELAYED', tone: 'warning', background: 'QV_CREAM' },
  CANCELLED: { text: 'TRANSACT_FS_CANCELLED', tone: 'error', background: 'LAVENDER_BLUSH' },
  FLOWN: {
    text: 'NATIVE_FLIGHT_STATUS_IN_THE_AIR',
    tone: 'link',
    background: 'QV_LIGHT_BLUE_ULTRA',
  },
  ARRIVED: { text: 'TRANSACT_FS_ARRIVED', tone: 'success', background: 'QV_LIGHT_GREEN' },
};

const isKnown = (status = ''): status is ShownStatus => Object.hasOwn(looksByStatus, status);

const getLook = (status?: string): StatusLook =>
  looksByStatus[isKnown(status) ? status : 'ON_TIME'];

export const getStatusText = (status?: string): TranslationKey => getLook(status).text;

export const FlightStatusBadge = ({ status }: { status?: string }) => {
  const t = useTranslations();
  const { text, tone, background } = getLook(status);
  return (
    <View style={[styles.badge, { backgroundColor: colors[background] }]}>
      <Text variant="strong" tone={tone}>
        {t(text)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', paddingVertical: 3, paddingHorizontal: 12, borderRadius: 16 },
});
