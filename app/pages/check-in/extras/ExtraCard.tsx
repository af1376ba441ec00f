import { type ReactNode, useState } from 'react';

import Link from '#/components/controls/link/Link';
import { FreeAssistance } from '#/components/extras/FreeAssistance';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { AncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';

import { AddExtraRow } from './AddExtraRow';
import { ExtraCardLayout } from './ExtraCardLayout';
import { getDiscount, type EligibleTraveler } from './extraSelection';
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

const TYPES_WITH_DETAILS = ['DPM', 'DPI', 'QVK'] as const;
type TypeWithDetails = (typeof TYPES_WITH_DETAILS)[number];

const MoreInformation = ({ type }: { type: TypeWithDetails }) => {
  const t = useTranslations();
  const label = t('NATIVE_ANCILLARIES_MORE_INFORMATION');
  const title = t(`NATIVE_ANCILLARIES_MORE_INFORMATION_TITLE_${type}`);
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.ADDITIONAL_INFO,
      title: label,
      passProps: {
        markdown: true,
        title,
        text: t(`NATIVE_ANCILLARIES_MORE_INFORMATION_COPY_${type}`),
      },
    });
  return (
    <Link accessibilityLabel={`${label}: ${title}`} onPress={open}>
      {label}
    </Link>
  );
};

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
  const { total: price = 0, currencyCode = '' } = ancillary.getCurrency(legCode);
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
  const typeWithDetails = TYPES_WITH_DETAILS.find((type) => type === ancillary.type);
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
      <FreeAssistance type={ancillary.type} />
      {typeWithDetails && <MoreInformation type={typeWithDetails} />}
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
