import { ExpandableBox } from '#/components/layout/expandable-box';
import { formatPurchaseTotal, PurchaseLines } from '#/components/payment/PurchaseLines';
import { useTexts } from '#/components/text';
import type { PurchaseKind } from '#/models/cart/purchaseItems';
import type { RoutePurchases } from '#/models/cart/purchaseLines';
import { pickPurchases } from '#/models/cart/purchases';

interface BoughtProps {
  purchases: readonly RoutePurchases[];
}

interface Props extends BoughtProps {
  title: string;
  isWanted: (kind: PurchaseKind) => boolean;
}

/** What was bought of one sort, under the sum of it. */
const Purchases = ({ title, purchases, isWanted }: Props) => {
  const picked = pickPurchases(purchases, isWanted);
  return (
    picked.purchases.length > 0 && (
      <ExpandableBox
        title={title}
        price={formatPurchaseTotal(picked.total, picked.points)}
        expanded={false}
      >
        <PurchaseLines purchases={picked.purchases} />
      </ExpandableBox>
    )
  );
};

export const Seats = ({ purchases }: BoughtProps) => {
  const t = useTexts();
  const title = t('NATIVE_SHOPPINGCARTSEATS_TRIP_SEATS');
  return <Purchases {...{ title, purchases }} isWanted={(kind) => kind === 'seat'} />;
};

/** Those for a flight, and those for the whole trip. */
export const Extras = ({ purchases }: BoughtProps) => {
  const t = useTexts();
  const title = t('NATIVE_SHOPPINGCARTEXTRAS_EXTRAS');
  return <Purchases {...{ title, purchases }} isWanted={(kind) => kind !== 'seat'} />;
};
