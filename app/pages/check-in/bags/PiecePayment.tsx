import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import { KorvelBlue } from '#/components/controls/svg-icons';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, type TextTone, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { getMember } from '#/store/sessionSelectors';

import type { PieceProps } from './PieceProps';

interface Props extends Omit<PieceProps, 'offerFreeBagsFirst'> {
  offer: AncillaryUIModel;
  paysWithPoints: boolean;
}

/**
 * Lets a member pay for a piece with points, if enough are left beside those that the cart already
 * uses.
 */
export const PiecePayment = ({ payment, offer, paysWithPoints, ...piece }: Props) => {
  const { cart, travelerIndex, legCode, onChange } = piece;
  const t = useTranslations();
  const balance = useSelector(getMember)?.account.balance;
  const { total, totalLQPoints, currencyCode } = offer.getCurrency(legCode);
  if (!payment || balance === undefined || !totalLQPoints) return null;

  const type = offer.type ?? '';
  const key = `${travelerIndex} ${type}`;
  const isOpen = payment.openPieceKey === key;
  const changed = cart.updateIsTravelerRedeemingLqPointsForBagCode(
    legCode,
    travelerIndex,
    !paysWithPoints,
    type,
  );
  const canChange = paysWithPoints || changed.getTotalShoppingCartPoints() <= balance;
  const money = MessageFormat.formatPrice(total ?? 0, currencyCode);
  const points = MessageFormat.formatPoints(totalLQPoints);
  const pointsText = `${points} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}`;
  const label = t('NATIVE_SEATS_SELECT_PAYMENT_OPTION');
  const formatPrice = (inPoints: boolean) => (inPoints ? pointsText : money);
  const renderPrice = (inPoints: boolean, tone: TextTone) => (
    <View aria-hidden style={styles.price}>
      <Text variant="strong" tone={tone}>
        {inPoints ? points : money}
      </Text>
      {inPoints && <KorvelBlue width={50} height={20} />}
    </View>
  );
  return (
    <View style={styles.payment}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.ways}>
        <Touchable
          aria-expanded={isOpen}
          aria-label={`${label}: ${formatPrice(paysWithPoints)}`}
          disabled={!canChange}
          onPress={() => payment.onOpen(isOpen ? undefined : key)}
          style={styles.way}
        >
          {renderPrice(paysWithPoints, 'default')}
          {canChange && (
            <View style={isOpen && styles.up}>
              <Icon name="ARROW_DOWN" size={12} lineHeight={20} color="QV_LIGHT_BLUE" />
            </View>
          )}
        </Touchable>
        {isOpen && canChange && (
          <Touchable
            aria-label={formatPrice(!paysWithPoints)}
            onPress={() => onChange(changed)}
            style={[styles.way, styles.other]}
          >
            {renderPrice(!paysWithPoints, 'link')}
          </Touchable>
        )}
        {!canChange && (
          <Text variant="caption" tone="secondary">
            {t('NATIVE_CARRY_ON_ROW_NOT_ENOUGH_POINTS')}
          </Text>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  payment: { flexDirection: 'row', gap: 12 },
  label: { flex: 1, paddingTop: 12 },
  ways: { alignItems: 'flex-end', gap: 4 },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minWidth: 148,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.GREY_LIGHT,
  },
  other: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  up: { transform: [{ rotate: '180deg' }] },
});
