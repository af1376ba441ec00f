import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

export const PointsBalanceNotice = ({ points }: { points: number }) => {
  const t = useTranslations();
  const balance = useSelector((state: RootState) => getMember(state)?.account.balance);
  if (points <= 0 || balance === undefined || balance === null) return null;
  const missing = points - balance;
  return (
    <View style={styles.notice}>
      {missing > 0 ? (
        <Notice kind="warning">
          {t('NATIVE_CHECKOUT_POINTS_MISSING', { points: MessageFormat.formatPoints(missing) })}
        </Notice>
      ) : (
        <Notice>
          {[
            t('NATIVE_CHECKOUT_PAYMENT_BANNER_TEXT'),
            MessageFormat.formatPoints(-missing),
            t('NATIVE_CHECKOUT_PAYMENT_BANNER_POINTS'),
          ].join(' ')}
        </Notice>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ notice: { marginTop: 12 } });
