import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { Toggle } from '#/components/controls/toggle';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTexts } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { configSelector } from '#/store/storeHooks';

import { getVoucherAddress } from './webAddresses';

interface Props {
  paysWithVoucher: boolean;
  setPaysWithVoucher: (isChosen: boolean) => void;
  paysWithPoints: boolean;
  setPaysWithPoints: (isChosen: boolean) => void;
}

/** What the airline's site takes in place of money. */
export const WaysToPay = (props: Props) => {
  const { paysWithVoucher, setPaysWithVoucher, paysWithPoints, setPaysWithPoints } = props;
  const t = useTexts();
  const market = useSelector(configSelector);
  const toggleVoucher = () => setPaysWithVoucher(!paysWithVoucher);
  const explainVoucher = () =>
    goToWebview(getVoucherAddress(market), t('NATIVE_BOOK_A_FLIGHT_VOUCHER_PAGE'));
  return (
    <View style={styles.ways}>
      <View style={styles.row}>
        <View style={styles.icon}>
          <VisualChecked
            accessibilityLabel={t('NATIVE_BOOK_A_FLIGHT_FORM_VOUCHER')}
            checked={paysWithVoucher}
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
        <Text aria-hidden style={styles.name}>
          {t('NATIVE_BOOK_A_FLIGHT_FORM_POINTS')}
        </Text>
        <Toggle
          accessibilityLabel={t('NATIVE_BOOK_A_FLIGHT_FORM_POINTS')}
          onValueChange={setPaysWithPoints}
          value={paysWithPoints}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  ways: {
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  // As wide as the icons above.
  icon: { alignItems: 'center', width: 36 },
  name: { flex: 1 },
});
