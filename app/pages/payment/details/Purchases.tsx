import { useState } from 'react';

import { ExpandableBox } from '#/components/layout/expandable-box';
import { formatPurchaseTotal, PurchaseLines } from '#/components/payment/PurchaseLines';
import { useTexts } from '#/components/text';
import type { RoutePurchases } from '#/models/cart/purchaseLines';
import { pickPurchases } from '#/models/cart/purchases';

interface Props {
  title: string;
  /** Of one sort. */
  picked: ReturnType<typeof pickPurchases>;
  isOpen?: boolean;
  onToggle?: () => void;
}

/** What was bought of one sort, under the sum of it. */
const Purchases = ({ title, picked, isOpen = false, onToggle }: Props) =>
  picked.purchases.length > 0 && (
    <ExpandableBox
      title={title}
      price={formatPurchaseTotal(picked.total, picked.points)}
      expanded={isOpen}
      onToggle={onToggle}
    >
      <PurchaseLines purchases={picked.purchases} />
    </ExpandableBox>
  );

interface BoughtProps {
  purchases: readonly RoutePurchases[];
}

export const Seats = ({ purchases }: BoughtProps) => {
  const t = useTexts();
  const picked = pickPurchases(purchases, (kind) => kind === 'seat');
  return <Purchases title={t('NATIVE_SHOPPINGCARTSEATS_TRIP_SEATS')} picked={picked} />;
};

/** Those for a flight, and those for the whole trip. They open and close together. */
export const Extras = ({ purchases }: BoughtProps) => {
  const t = useTexts();
  const [isOpen, setOpen] = useState(false);
  const onToggle = () => setOpen(!isOpen);
  const pick = (isOfTrip: boolean) =>
    pickPurchases(
      purchases.filter(({ route }) => (route === '') === isOfTrip),
      (kind) => kind !== 'seat',
    );
  const title = t('NATIVE_SHOPPINGCARTEXTRAS_EXTRAS');
  return (
    <>
      <Purchases title={title} picked={pick(false)} {...{ isOpen, onToggle }} />
      <Purchases title={title} picked={pick(true)} {...{ isOpen, onToggle }} />
    </>
  );
};
