import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';
import { changeReservation, openFlightChangePage } from '#/flows/actions/changeReservation';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

/** The caller must render `confirmDialog`. It opens if the change would end a check-in. */
export const useFlightChange = (
  pnr: PNRUIModel,
): { changeFlight: () => void; confirmDialog: ReactNode } => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const close = () => setIsDialogOpen(false);
  const confirm = () => {
    dispatch(openFlightChangePage({ pnr, componentId }));
    close();
  };
  const confirmDialog = (
    <OverlayFrame
      accessibilityLabel={t('NATIVE_CKN_MODAL_CC_TITLE')}
      closeButtonColor="QV_BRAND_BLUE"
      onBack={close}
      onPress={close}
      ignoresBackdropPress
      visible={isDialogOpen}
    >
      <View style={styles.card}>
        <Image accessible={false} source={images.CARDS_WARNING} style={styles.image} />
        <Text center>{t('NATIVE_CKN_MODAL_CC_SUBTITLE')}</Text>
        <Text variant="heading" level={2} center>
          {t('NATIVE_CKN_MODAL_CC_TITLE')}
        </Text>
        <Text variant="lead" center>
          {t('NATIVE_CKN_MODAL_CC_DESCRIPTION')}
        </Text>
        <ButtonGeneral onPress={confirm} size="big" style={styles.button}>
          {t('NATIVE_CKN_MODAL_CC_BUTTON')}
        </ButtonGeneral>
      </View>
    </OverlayFrame>
  );
  const openDialog = () => setIsDialogOpen(true);
  return {
    changeFlight: () => dispatch(changeReservation({ pnr, componentId, confirm: openDialog })),
    confirmDialog,
  };
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, padding: 24, paddingTop: 40 },
  image: { width: 72, height: 72 },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
