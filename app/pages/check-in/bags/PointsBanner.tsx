import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { KorvelBlue } from '#/components/controls/svg-icons';
import { Card } from '#/components/layout/card';
import { NameAndDetail, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { getMember } from '#/store/sessionSelectors';

import { SignInForPoints } from '../shared/SignInForPoints';

/** Whose points can pay, and how many are left beside those that the cart takes. */
export const PointsBanner = ({ pointsInCart }: { pointsInCart: number }) => {
  const t = useTexts();
  const member = useSelector(getMember);
  if (!member) {
    return (
      <Card padding={16}>
        <SignInForPoints stays />
      </Card>
    );
  }
  const { firstName, lastName } = member.passengerData;
  const left = (member.account.balance ?? 0) - pointsInCart;
  return (
    <Card padding={16} style={styles.row}>
      <KorvelBlue width={50} height={35} />
      <NameAndDetail
        name={`${firstName ?? ''} ${lastName ?? ''}`.trim()}
        detail={`${t('NATIVE_POINTS_BANNER_ACCOUNT_NUMBER')}${member.ffNumber ?? ''}`}
        style={styles.words}
      />
      <View style={styles.points}>
        <Text variant="caption" tone="quiet">
          {t(left < 0 ? 'NATIVE_POINTS_BANNER_MISSING' : 'NATIVE_POINTS_BANNER_ACCOUNT_POINTS')}
        </Text>
        <Text variant="figure" aria-live="polite">
          {MessageFormat.formatCurrency(Math.abs(left), false, false)}
        </Text>
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  points: { alignItems: 'flex-end' },
});
