import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { useIsLong } from '#/components/page/useIsLong';
import { Announced, Text, useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { isConnected, onConnectionChange } from '#/platform/network';
import { isPaymentSent } from '#/store/orders/orderSelectors';

/** After so many milliseconds without an answer nobody has to stay. */
const PATIENCE = 10_000;

const Note = ({ text }: { text: TranslationKey }) => {
  const t = useTexts();
  return (
    <Announced role="alert" words={t(text)}>
      <Text tone="quiet" center>
        {t(text)}
      </Text>
    </Announced>
  );
};

interface Props {
  /** Nothing is due: the order only settles what was chosen. */
  isFree: boolean;
  onLeave: () => void;
}

/** Covers the page while a payment runs, so that nobody pays again. Who has waited long may find its result on Home. */
export const Paying = ({ onLeave, ...order }: Props) => {
  const t = useTexts();
  // As it was sent: once it is paid, nothing is due in any cart.
  const [isFree] = useState(order.isFree);
  const isOnline = useSyncExternalStore(onConnectionChange, isConnected);
  const isSent = useSelector(isPaymentSent);
  const canLeave = useIsLong(PATIENCE) && isSent;
  return (
    <OverlayModalWrapper
      visible
      showClose={false}
      title={t(isFree ? 'NATIVE_PAYMENT_CONFIRMING_FREE' : 'NATIVE_PAYMENT_CONFIRMING')}
    >
      <View style={styles.plane}>
        <LoadingIndicator />
      </View>
      {(!isOnline || canLeave) && (
        <View style={styles.notes}>
          {!isOnline && (
            <Note
              text={
                isFree ? 'NATIVE_PAYMENT_CONNECTION_LOST_FREE' : 'NATIVE_PAYMENT_CONNECTION_LOST'
              }
            />
          )}
          {canLeave && <Note text="NATIVE_PAYMENT_SLOW_TEXT" />}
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
