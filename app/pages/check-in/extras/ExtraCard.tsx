import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonFlat } from '#/components/controls/button-flat';
import { Link } from '#/components/controls/link';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';

import { AddRow } from './AddRow';
import { ExtraFrame } from './ExtraFrame';
import { getOldPrice, type Holder } from './chosenExtras';
import { PersonRow } from './PersonRow';

interface Props {
  offer: AncillaryOfferUIModel;
  legCode: string;
  holders: readonly Holder[];
  /** Gives it to these travellers, or takes it back from them. */
  onChange: (holders: readonly Holder[], isWanted: boolean) => unknown;
  children?: ReactNode;
}

const EXPLAINED = ['DPM', 'DPI', 'QVK'] as const;
type Explained = (typeof EXPLAINED)[number];

const MoreInformation = ({ type }: { type: Explained }) => {
  const t = useTexts();
  const label = t('NATIVE_ANCILLARIES_MORE_INFORMATION');
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.ADDITIONAL_INFO,
      title: label,
      passProps: {
        markdown: true,
        title: t(`NATIVE_ANCILLARIES_MORE_INFORMATION_TITLE_${type}`),
        text: t(`NATIVE_ANCILLARIES_MORE_INFORMATION_COPY_${type}`),
      },
    });
  return <Link onPress={open}>{label}</Link>;
};

/** An extra with its price; once it is added, with everybody who gets it. */
export const ExtraCard = ({ offer, legCode, holders, onChange, children }: Props) => {
  const t = useTexts();
  const { ancillary } = offer;
  const price = ancillary.getCurrency(legCode);
  const { total = 0, currencyCode = '' } = price;
  const chosen = holders.filter(({ isChosen }) => isChosen);
  const isAllPaid = holders.length > 0 && holders.every(({ isPaid }) => isPaid);
  // Whoever takes it from one after the other may want to give it back to somebody.
  const [staysOpen, setStaysOpen] = useState(false);
  const isOpen = staysOpen || chosen.length > 0;
  const explained = EXPLAINED.find((type) => type === ancillary.type);
  const oldPrice = getOldPrice(total, ancillary.discountValue);

  const changeAll = (isWanted: boolean) => {
    setStaysOpen(false);
    return onChange(holders, isWanted);
  };
  const changeOne = (holder: Holder) => {
    setStaysOpen(true);
    return onChange([holder], !holder.isChosen);
  };

  return (
    <ExtraFrame
      product={ancillary}
      status={isAllPaid ? t('NATIVE_ANCILLARIES_PAID') : undefined}
      badge={oldPrice ? `-${Number(ancillary.discountValue)}%` : undefined}
    >
      {children}
      {explained && <MoreInformation type={explained} />}
      {!isAllPaid && !isOpen && (
        <AddRow
          name={ancillary.headline ?? ''}
          price={total}
          {...{ currencyCode, oldPrice }}
          onAdd={() => changeAll(true)}
        />
      )}
      {!isAllPaid && isOpen && (
        <View style={styles.people}>
          <Text variant="strong">{t('NATIVE_ANCILLARIES_ADDED_FOR')}</Text>
          {holders.map((holder) => (
            <PersonRow
              key={holder.who}
              name={holder.name}
              detail={
                holder.isPaid
                  ? t('NATIVE_ANCILLARIES_ALREADY_ACQUIRED')
                  : MessageFormat.formatCurrency(total)
              }
              isChecked={holder.isChosen || holder.isPaid}
              isLocked={holder.isPaid}
              onPress={() => changeOne(holder)}
            />
          ))}
          <View style={styles.row}>
            <Text variant="figure" style={styles.price}>
              {`${t('NATIVE_PAYMENT_RECEIPT_COST')} ${MessageFormat.formatCurrency(sumAmounts(chosen.map(() => total)))} `}
              <Text variant="caption">{currencyCode}</Text>
            </Text>
            <ButtonFlat
              isFullWidth={false}
              icon="CROSS"
              iconSize={8}
              textColor="GREY"
              borderColor="GREY"
              accessibilityLabel={`${t('NATIVE_ANCILLARIES_REMOVE')}: ${ancillary.headline ?? ''}`}
              onPress={() => changeAll(false)}
            >
              {t('NATIVE_ANCILLARIES_REMOVE')}
            </ButtonFlat>
          </View>
        </View>
      )}
    </ExtraFrame>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  price: { flex: 1 },
  people: { gap: 4 },
});
