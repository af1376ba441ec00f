import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text, useTranslations } from '#/components/text';

interface Props {
  title: string;
  text: string;
  next: string;
  onNext: () => unknown;
  onBack: () => unknown;
  isFirstSegment: boolean;
}

export const NoSeatmapModal = ({ title, text, next, onNext, onBack, isFirstSegment }: Props) => {
  const t = useTranslations();
  return (
    <OverlayModalWrapper
      visible
      showClose={false}
      icon="WARNING"
      iconColor="QV_ORANGE"
      title={title}
      onBack={onBack}
    >
      <View style={styles.body}>
        <Text>{text}</Text>
        <ButtonGeneral size="big" onPress={onNext}>
          {next}
        </ButtonGeneral>
        <ButtonGeneral
          size="big"
          type="outline"
          color="QV_LIGHT_BLUE"
          borderColor="QV_SKY_BLUE"
          onPress={onBack}
        >
          {t(isFirstSegment ? 'NATIVE_A11Y_BACK' : 'TRANSACT_PREVIOUS_FLIGHT')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 12, padding: 20, paddingTop: 8 } });
