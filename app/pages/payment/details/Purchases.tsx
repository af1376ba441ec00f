import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import { formatPurchaseTotal, PurchaseLines } from '#/components/payment/PurchaseLines';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { PurchaseKind } from '#/models/cart/purchaseItems';
import type { RoutePurchases } from '#/models/cart/purchaseLines';
import { filterPurchases } from '#/models/cart/purchases';

interface PurchasesProps {
  purchases: readonly RoutePurchases[];
}

interface Props extends PurchasesProps {
  title: string;
  isIncluded: (kind: PurchaseKind) => boolean;
  expanded?: boolean;
  onToggle?: () => unknown;
}

const Purchases = ({ title, purchases, isIncluded, expanded = false, onToggle }: Props) => {
  const listed = filterPurchases(purchases, isIncluded);
  return (
    listed.purchases.length > 0 && (
      <View style={styles.section}>
        <ExpandableBox
          title={title}
          fontSize={18}
          price={formatPurchaseTotal(listed.total, listed.points)}
          {...{ expanded, onToggle }}
        >
          <PurchaseLines purchases={listed.purchases} />
        </ExpandableBox>
      </View>
    )
  );
};

export const Seats = ({ purchases }: PurchasesProps) => {
  const t = useTranslations();
  const title = t('NATIVE_SHOPPINGCARTSEATS_TRIP_SEATS');
  return <Purchases {...{ title, purchases }} isIncluded={(kind) => kind === 'seat'} />;
};

export const Extras = ({ purchases }: PurchasesProps) => {
  const t = useTranslations();
  const [expanded, setExpanded] = useState(false);
  const both = {
    title: t('NATIVE_SHOPPINGCARTEXTRAS_EXTRAS'),
    isIncluded: (kind: PurchaseKind) => kind !== 'seat',
    expanded,
    onToggle: () => setExpanded(!expanded),
  };
  return (
    <>
      <Purchases {...both} purchases={purchases.filter(({ route }) => route)} />
      <Purchases {...both} purchases={purchases.filter(({ route }) => !route)} />
    </>
  );
};

const styles = StyleSheet.create({
  section: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.GREY_LIGHT },
});
