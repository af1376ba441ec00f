import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Card } from '#/components/layout/card';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';

import type { Outcome } from './outcome';

/** Who is checked in, and who still has to go to the counter. */
export const OutcomeOfPeople = ({ outcome }: { outcome: Outcome }) => {
  const t = useTexts();
  const { checkedIn, waiting, refused, isFinishedByPartner } = outcome;
  return (
    <>
      {refused.length > 0 && (
        <Notice kind="warning" title={t('NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN')}>
          <Text>
            {t(
              isFinishedByPartner
                ? 'NATIVE_TIMATIC_CHECK_IN_CONFIRMATION_ERROR'
                : 'NATIVE_TIMATIC_PLEASE_PROCEED_TO_COUNTER',
            )}
          </Text>
          {refused.map((name) => (
            <Text key={name} variant="strong">
              {name}
            </Text>
          ))}
        </Notice>
      )}
      {checkedIn.length > 0 && (
        <Card padding={16} style={styles.card}>
          <Text variant="title" level={2}>
            {t('NATIVE_TIMATIC_SUCCESSFUL_CHECK_IN')}
          </Text>
          {checkedIn.map((name) => (
            <View key={name} style={styles.person}>
              <Icon name="CHECK_FAT" color="QV_GREEN" size={12} lineHeight={20} />
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
          {waiting.length > 0 && (
            <Text>{t('NATIVE_CHECKIN_CONFIRMATION_WAITING', { names: waiting.join(', ') })}</Text>
          )}
        </Card>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8 },
  person: { flexDirection: 'row', gap: 8 },
  name: { flex: 1 },
});
