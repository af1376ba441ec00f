import { StyleSheet, View } from 'react-native';

import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isRescheduled } from '#/models/trips/scheduleTexts';

export const LegScheduleChangeNotice = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTranslations();
  if (!isRescheduled(leg) || leg.isCanceled) return null;
  const title = t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_TITLE');
  const body = t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_BODY');
  return (
    <LiveRegion role="alert" message={`${title}. ${body}`} style={styles.notice}>
      <SectionSeparator />
      <View style={styles.title}>
        <View aria-hidden style={styles.mark}>
          <Text variant="caption" tone="inverse" maxFontSizeMultiplier={1}>
            !
          </Text>
        </View>
        <Text variant="strong" style={styles.text}>
          {title}
        </Text>
      </View>
      <Text variant="caption" tone="secondary">
        {body}
      </Text>
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  notice: { gap: 6 },
  title: { flexDirection: 'row', gap: 10, marginTop: 6 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  text: { flex: 1 },
});
