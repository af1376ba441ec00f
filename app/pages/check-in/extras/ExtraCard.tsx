import { type ReactNode, useState } from 'react';

import { ExtraNote } from '#/components/extras/ExtraNote';
import { MoreInformation } from '#/components/extras/MoreInformation';
import { useTranslations } from '#/components/text';
import type { AncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';

import { AddExtraRow } from './AddExtraRow';
import { ExtraCardLayout } from './ExtraCardLayout';
import { getDiscount, getExtraPrice, type EligibleTraveler } from './extraSelection';
import { EligibleTravelerList } from './EligibleTravelerList';

interface Props {
  offer: AncillaryOfferUIModel;
  legCode: string;
  travelers: readonly EligibleTraveler[];
  total: number;
  onChangeAll: (isSelected: boolean) => unknown;
  onChangeOne: (holder: EligibleTraveler) => unknown;
  children?: ReactNode;
}

export const ExtraCard = ({
  offer,
  legCode,
  travelers,
  total,
  onChangeAll,
  onChangeOne,
  children,
}: Props) => {
  const t = useTranslations();
  const { ancillary } = offer;
  const { total: price = 0, currencyCode = '' } = getExtraPrice(offer, legCode);
  const isAllPaid = travelers.length > 0 && travelers.every(({ isPaid }) => isPaid);
  const paidText =
    ancillary.type === zivAncillaryType
      ? 'NATIVE_BOOKING_ANCILLARY_ADDED'
      : 'NATIVE_ANCILLARIES_PAID';
  // Keeps the list open after the last traveler was deselected one by one, so that the user can
  // select another one.
  const [staysOpen, setStaysOpen] = useState(false);
  const hasAny = travelers.some(({ isPaid, isSelected }) => isPaid || isSelected);
  const isOpen = staysOpen || hasAny;
  const { oldPrice, badge } = getDiscount(price, ancillary.discountValue);
  const shared = { name: ancillary.headline ?? '', price, currencyCode };

  const changeAll = (isSelected: boolean) => {
    setStaysOpen(false);
    return onChangeAll(isSelected);
  };
  const changeOne = (holder: EligibleTraveler) => {
    setStaysOpen(true);
    return onChangeOne(holder);
  };

  return (
    <ExtraCardLayout
      product={ancillary}
      status={isAllPaid ? t(paidText) : undefined}
      isInCart={hasAny}
      badge={badge}
    >
      {children}
      <ExtraNote type={ancillary.type} />
      <MoreInformation types={[ancillary.type]} />
      {!isAllPaid &&
        (isOpen ? (
          <EligibleTravelerList
            {...{ ...shared, total, travelers }}
            onToggle={changeOne}
            onRemove={() => changeAll(false)}
          />
        ) : (
          <AddExtraRow
            product={ancillary}
            {...{ ...shared, oldPrice }}
            onAdd={() => changeAll(true)}
          />
        ))}
    </ExtraCardLayout>
  );
};
