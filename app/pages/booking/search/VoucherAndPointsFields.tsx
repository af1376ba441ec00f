import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { PurchaseSignInLink } from '#/components/account/PurchaseSignInLink';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import { Toggle } from '#/components/controls/toggle';
import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { MessageFormat } from '#/config/MessageFormat';
import { configSelector } from '#/store/storeHooks';

import { getVoucherUrl } from './websiteUrls';
import { getPointsBalance, type VoucherAndPoints } from './voucherAndPoints';

const PointsBalance = ({ balance }: { balance: number | undefined }) => {
  const t = useTranslations();
  return balance === undefined ? (
    <PurchaseSignInLink>{t('NATIVE_POINTS_BANNER_LOGIN_TITLE')}</PurchaseSignInLink>
  ) : (
    <Text tone="secondary" variant="caption">
      {t('NATIVE_BOOK_A_FLIGHT_FORM_POINTS_BALANCE', {
        points: MessageFormat.formatPoints(balance),
      })}
    </Text>
  );
};

interface Props {
  voucherAndPoints: VoucherAndPoints;
  onChange: (voucherAndPoints: VoucherAndPoints) => void;
}

export const VoucherAndPointsFields = ({ voucherAndPoints, onChange }: Props) => {
  const t = useTranslations();
  const market = useSelector(configSelector);
  const balance = useSelector(getPointsBalance);
  const toggleVoucher = () => onChange({ ...voucherAndPoints, voucher: !voucherAndPoints.voucher });
  const explainVoucher = () =>
    goToWebview(getVoucherUrl(market), t('NATIVE_BOOK_A_FLIGHT_VOUCHER_PAGE'));
  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <View style={styles.icon}>
          <VisualChecked
            accessibilityLabel={t('NATIVE_BOOK_A_FLIGHT_FORM_VOUCHER')}
            checked={voucherAndPoints.voucher}
            onPress={toggleVoucher}
          />
        </View>
        <Text aria-hidden onPress={toggleVoucher} style={styles.name}>
          {t('NATIVE_BOOK_A_FLIGHT_FORM_VOUCHER')}
        </Text>
        <Link onPress={explainVoucher}>{t('NATIVE_BOOK_A_FLIGHT_FORM_VOUCHER_HELP')}</Link>
      </View>
      <View style={styles.row}>
        <View style={styles.icon}>
          <Icon color="QV_LIGHT_BLUE" lineHeight={20} name="STAR" size={20} />
        </View>
        <View style={styles.name}>
          <Text aria-hidden>{t('NATIVE_BOOK_A_FLIGHT_FORM_POINTS')}</Text>
          <PointsBalance balance={balance} />
        </View>
        <Toggle
          accessibilityLabel={t('NATIVE_BOOK_A_FLIGHT_FORM_POINTS')}
          disabled={!balance}
          onValueChange={(points) => onChange({ ...voucherAndPoints, points })}
          value={voucherAndPoints.points}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: {
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 44,
  },
  icon: { alignItems: 'center', width: 36 },
  name: flexWithMinTextWidth,
});
