import { type ReactNode, useState } from 'react';

import { Link } from '#/components/controls/link';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { AncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';

import { AddRow } from './AddRow';
import { ExtraFrame } from './ExtraFrame';
import { getDiscount, type Holder } from './chosenExtras';
import { HolderList } from './HolderList';

interface Props {
  offer: AncillaryOfferUIModel;
  legCode: string;
  holders: readonly Holder[];
  /** What it costs in the whole cart. */
  total: number;
  /** Gives it to everybody, or takes it back from them. */
  onChangeAll: (isWanted: boolean) => unknown;
  /** Gives it to one of them, or takes it back. */
  onChangeOne: (holder: Holder) => unknown;
  children?: ReactNode;
}

const EXPLAINED = ['DPM', 'DPI', 'QVK'] as const;
type Explained = (typeof EXPLAINED)[number];

const MoreInformation = ({ type }: { type: Explained }) => {
  const t = useTexts();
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

/** An extra with its price; once somebody has it or gets it, with everybody who can. */
export const ExtraCard = ({
  offer,
  legCode,
  holders,
  total,
  onChangeAll,
  onChangeOne,
  children,
}: Props) => {
  const t = useTexts();
  const { ancillary } = offer;
  const { total: price = 0, currencyCode = '' } = ancillary.getCurrency(legCode);
  const isAllPaid = holders.length > 0 && holders.every(({ isPaid }) => isPaid);
  const allPaid =
    ancillary.type === zivAncillaryType
      ? 'NATIVE_BOOKING_ANCILLARY_ADDED'
      : 'NATIVE_ANCILLARIES_PAID';
  // Whoever takes it from one after the other may want to give it back to somebody.
  const [staysOpen, setStaysOpen] = useState(false);
  const isHeld = holders.some(({ isPaid, isChosen }) => isPaid || isChosen);
  const isOpen = staysOpen || isHeld;
  const explained = EXPLAINED.find((type) => type === ancillary.type);
  const { oldPrice, badge } = getDiscount(price, ancillary.discountValue);
  const shared = { name: ancillary.headline ?? '', price, currencyCode };

  const changeAll = (isWanted: boolean) => {
    setStaysOpen(false);
    return onChangeAll(isWanted);
  };
  const changeOne = (holder: Holder) => {
    setStaysOpen(true);
    return onChangeOne(holder);
  };

  return (
    <ExtraFrame
      product={ancillary}
      status={isAllPaid ? t(allPaid) : undefined}
      isInCart={isHeld}
      badge={badge}
    >
      {children}
      {explained && <MoreInformation type={explained} />}
      {!isAllPaid &&
        (isOpen ? (
          <HolderList
            {...{ ...shared, total, holders }}
            onToggle={changeOne}
            onRemove={() => changeAll(false)}
          />
        ) : (
          <AddRow product={ancillary} {...{ ...shared, oldPrice }} onAdd={() => changeAll(true)} />
        ))}
    </ExtraFrame>
  );
};
