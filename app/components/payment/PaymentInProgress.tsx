import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { usePreventDismiss } from '#/platform/navigation';
import { isConnected, onConnectionChange } from '#/platform/network';
import { isAwaitingOrderResponse } from '#/store/orders/orderSelectors';

const LEAVE_BUTTON_DELAY_MS = 10_000;

const Note = ({ text }: { text: TranslationKey }) => {
  const t = useTranslations();
  return (
    <LiveRegion role="alert" message={t(text)}>
      <Text tone="secondary" center>
        {t(text)}
      </Text>
    </LiveRegion>
  );
};

const TEXTS = {
  payment: {
    title: 'NATIVE_PAYMENT_CONFIRMING',
    lost: 'NATIVE_PAYMENT_CONNECTION_LOST',
    slow: 'NATIVE_PAYMENT_SLOW_TEXT',
  },
  cash: {
    title: 'NATIVE_HOME_ORDER_CASH_TITLE',
    lost: 'NATIVE_PAYMENT_CONNECTION_LOST_FREE',
    slow: 'NATIVE_PAYMENT_SLOW_CASH',
  },
  free: {
    title: 'NATIVE_PAYMENT_CONFIRMING_FREE',
    lost: 'NATIVE_PAYMENT_CONNECTION_LOST_FREE',
    slow: 'NATIVE_PAYMENT_SLOW_FREE',
  },
} satisfies Record<string, Record<'title' | 'lost' | 'slow', TranslationKey>>;

export type OrderKind = keyof typeof TEXTS;

interface Props {
  kind: OrderKind;
  onLeave: () => void;
}

export const PaymentInProgress = ({ kind, onLeave }: Props) => {
  const t = useTranslations();
  // Keeps the kind that was sent: after the payment nothing is due any more.
  const [sent] = useState(kind);
  const texts = TEXTS[sent];
  const isOnline = useSyncExternalStore(onConnectionChange, isConnected);
  const isSent = useSelector(isAwaitingOrderResponse);
  const canLeave = useHasElapsed(LEAVE_BUTTON_DELAY_MS) && isSent;
  usePreventDismiss(sent !== 'free' && 'payment-running');
  return (
    <OverlayModalWrapper visible showClose={false} title={t(texts.title)}>
      <View style={styles.plane}>
        <LoadingIndicator />
      </View>
      {(!isOnline || canLeave) && (
        <View style={styles.notes}>
          {!isOnline && <Note text={texts.lost} />}
          {canLeave && <Note text={texts.slow} />}
          {canLeave && (
            <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={onLeave}>
              {t('NATIVE_PAYMENT_SLOW_LEAVE')}
            </ButtonGeneral>
          )}
        </View>
      )}
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  plane: { height: 130 },
  notes: { gap: 16, paddingHorizontal: 20, paddingBottom: 20 },
});
