import { StyleSheet, View } from 'react-native';

import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';

import { CoverageSlider } from './CoverageSlider';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MODAL_COVERAGE: { isDomestic: boolean };
    MODAL_COVERAGE_CHECKIN: ScreenProps['MODAL_COVERAGE'];
  }
}

const ModalCoverage = ({ componentId, isDomestic }: PropsOf<'MODAL_COVERAGE'>) => {
  const t = useTranslations();
  return (
    <OverlayModalWrapper
      visible
      count={2}
      title={t('NATIVE_PI_INFO_COVERAGE_TITLE')}
      onPress={() => void NavigationService.dismissOverlay(componentId)}
    >
      <View style={styles.body}>
        <CoverageSlider isDomestic={isDomestic} />
      </View>
    </OverlayModalWrapper>
  );
};

export default ModalCoverage;

const styles = StyleSheet.create({ body: { padding: 20 } });
