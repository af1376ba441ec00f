import ExpandableBox from '#/components/layout/expandable-box';
import { formatPurchaseTotal, PurchaseLines } from '#/components/payment/PurchaseLines';
import { type PurchaseKind, pickPurchases, type RoutePurchases } from '#/models/cart/purchases';

interface Props {
  title: string;
  purchases: readonly RoutePurchases[];
  /** Which of them belong here. */
  isWanted: (kind: PurchaseKind) => boolean;
}

/** What was bought of one sort, under the sum of it. */
export const Purchases = ({ title, purchases, isWanted }: Props) => {
  const picked = pickPurchases(purchases, isWanted);
  if (picked.purchases.length === 0) return null;
  return (
    <ExpandableBox
      title={title}
      price={formatPurchaseTotal(picked.total, picked.points)}
      expanded={false}
    >
      <PurchaseLines purchases={picked.purchases} />
    </ExpandableBox>
  );
};
