import { useState } from 'react';

import { logPriorityProductTap } from '#/analytics/priorityBoarding';
import Markdown from '#/components/content/markdown/Markdown';
import Link from '#/components/controls/link/Link';
import { IconPRBB } from '#/components/controls/svg-icons';
import {
  isSoldSeparately,
  PriorityBoardingModal,
  type PriorityBoardingSegment,
  setPriorityBoarding,
} from '#/components/extras/priority-boarding';
import { useTranslations } from '#/components/text';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { QV } from '#/models/cart/carriers';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { AddExtraRow } from '../AddExtraRow';
import { ExtraCardLayout } from '../ExtraCardLayout';
import { PaidDetails } from '../PaidDetails';
import { PriorityBenefits } from './PriorityBenefits';
import { listPrioritySegments } from './prioritySegments';
import { trackPrioritySelection } from './priorityTracking';

export interface PriorityCardProps {
  cart: CartPNR;
  pnr: PNRUIModel;
  product: AncillaryUIModel;
  onSave: (cart: CartPNR) => Promise<CartPNR | undefined>;
}

export const PriorityCard = ({ cart, pnr, product, onSave }: PriorityCardProps) => {
  const t = useTranslations();
  const [isChoosing, setIsChoosing] = useState(false);
  const [isShowingPaid, setIsShowingPaid] = useState(false);
  const segments = listPrioritySegments(cart, pnr, product);
  // A fare that includes priority boarding counts as paid.
  const paid = segments.filter(
    (segment) => segment.operatingCarrier === QV && (segment.isPaid || !isSoldSeparately(segment)),
  );
  const onSale = segments.filter(({ isEnableCarrier, isPaid }) => isEnableCarrier && !isPaid);
  const isAdding = onSale.some(({ isCheck }) => isCheck);
  const hasAny = paid.length > 0 || isAdding;
  // False until something is paid, so that the card describes the benefits.
  const hasAll = paid.length > 0 && onSale.every(({ isCheck }) => isCheck);
  const names = cart.getTravelerArray().map((traveler) => traveler.getFullName());

  const offer = { pnr, product, segments };

  if (onSale.length === 0 && paid.length === 0) return null;

  const openSelection = () => {
    logPriorityProductTap(pnr, product);
    setIsChoosing(true);
  };
  const save = async (selection: readonly PriorityBoardingSegment[]) => {
    const saved = await onSave(setPriorityBoarding(cart, product, selection));
    if (saved) trackPrioritySelection(offer, selection);
    return saved !== undefined;
  };

  const title = () => {
    if (hasAll) return t('NATIVE_MYB_EXTRAS_PRI_TITLE_ADDED');
    return paid.length > 0 ? t('NATIVE_MYB_EXTRAS_PRI_PAID_ADD_MORE') : product.headline;
  };
  const status = () => {
    if (onSale.length === 0) {
      const isBought = paid.some(({ isPaid }) => isPaid);
      return t(
        isBought ? 'NATIVE_ANCILLARIES_PAID' : 'NATIVE_MYB_ANCILLARIES_PRI__SELECT_INCLUDED',
      );
    }
    return isAdding ? t('NATIVE_MYB_ANCILLARIES_PRI_ADD_TO_CART') : undefined;
  };
  return (
    <ExtraCardLayout
      product={{
        ...product,
        headline: title(),
        subtitle: hasAll ? t('NATIVE_MYB_EXTRAS_PRI_DESC_ADDED') : '',
      }}
      overline={t('NATIVE_EXTRAS_PRI_MARK')}
      titleIcon={paid.length > 0 && <IconPRBB />}
      status={status()}
    >
      {!hasAll && (
        <>
          <PriorityBenefits
            title={t('NATIVE_EXTRAS_PRI_BENEFITS')}
            benefits={[
              t('NATIVE_EXTRAS_PRI_BENEFITS_1'),
              t('NATIVE_EXTRAS_PRI_BENEFITS_2'),
              t('NATIVE_EXTRAS_PRI_BENEFITS_3'),
            ]}
          />
          <Markdown>{t('NATIVE_EXTRAS_PRI_IMPORTANT')}</Markdown>
        </>
      )}
      {onSale.length === 0 && (
        <Link onPress={() => setIsShowingPaid(true)}>{t('NATIVE_ANCILLARIES_VIEW_DETAIL')}</Link>
      )}
      {onSale.length > 0 && hasAny && (
        <Link onPress={openSelection}>{t('NATIVE_MYB_ANCILLARIES_PRI_ADMIN')}</Link>
      )}
      {onSale.length > 0 && !hasAny && (
        <AddExtraRow
          product={product}
          name={product.headline ?? ''}
          price={Math.min(...onSale.map(({ total }) => total))}
          currencyCode={onSale[0]?.currencyCode}
          onAdd={openSelection}
        />
      )}
      <PriorityBoardingModal
        isVisible={isChoosing}
        segments={segments}
        onClose={() => setIsChoosing(false)}
        onContinue={save}
      />
      <PaidDetails
        isVisible={isShowingPaid}
        title={t('NATIVE_MYB_EXTRAS_PRI_TITLE_DETAIL')}
        text={t('NATIVE_MYB_EXTRAS_PRI_DESC_DETAIL')}
        items={paid.map(({ segmentCode, departure, arrival }) => ({
          key: segmentCode,
          title: `${departure} → ${arrival}`,
          names,
        }))}
        onClose={() => setIsShowingPaid(false)}
      />
    </ExtraCardLayout>
  );
};
