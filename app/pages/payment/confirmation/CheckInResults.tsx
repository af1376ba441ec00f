import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import type { ConfirmationSummary } from './getConfirmationSummary';

const Names = ({ names }: { names: readonly string[] }) =>
  names.map((name) => (
    <View key={name} style={styles.row}>
      <Icon name="PEOPLE" color="QV_BRAND_BLUE" size={14} lineHeight={20} />
      <Text style={styles.text}>{name}</Text>
    </View>
  ));

const CounterNotice = ({ refused, isFinishedByPartner }: ConfirmationSummary) => {
  const t = useTranslations();
  const title = t('NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN');
  return (
    <Card padding={16}>
      <LiveRegion role="alert" message={title} style={styles.card}>
        <View style={styles.row}>
          <Icon name="WARNING" color="QV_BRAND_BLUE" size={24} lineHeight={24} />
          <Text variant="title" level={2} style={styles.text}>
            {title}
          </Text>
        </View>
        <SectionSeparator />
        {refused.length > 0 && (
          <View style={styles.box}>
            <Text variant="strong">
              {t(
                refused.length > 1
                  ? 'NATIVE_TIMATIC_CHECK_IN_NOT_UNSUCCESSFUL_PLURAL'
                  : 'NATIVE_TIMATIC_CHECK_IN_NOT_UNSUCCESSFUL',
              )}
            </Text>
            <Names names={refused} />
          </View>
        )}
        <Text variant="strong">
          {t(
            isFinishedByPartner
              ? 'NATIVE_TIMATIC_CHECK_IN_CONFIRMATION_ERROR'
              : 'NATIVE_TIMATIC_PLEASE_PROCEED_TO_COUNTER',
          )}
        </Text>
      </LiveRegion>
    </Card>
  );
};

export const CheckInResults = ({ summary }: { summary: ConfirmationSummary }) => {
  const t = useTranslations();
  const { checkedIn, notYetCheckedIn, refused, isFinishedByPartner } = summary;
  return (
    <>
      {(refused.length > 0 || isFinishedByPartner) && <CounterNotice {...summary} />}
      {checkedIn.length > 0 && (
        <Card padding={16} style={styles.card}>
          <Text variant="title" level={2}>
            {t('NATIVE_TIMATIC_SUCCESSFUL_CHECK_IN')}
          </Text>
          <SectionSeparator />
          <Names names={checkedIn} />
          {notYetCheckedIn.length > 0 && (
            <Text>
              {t('NATIVE_CHECKIN_CONFIRMATION_WAITING', { names: notYetCheckedIn.join(', ') })}
            </Text>
          )}
        </Card>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  box: { gap: 8, padding: 12, borderRadius: 12, backgroundColor: colors.QV_YELLOW },
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
