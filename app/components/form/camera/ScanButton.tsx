import { Image, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { Text } from '#/components/text';
import { images } from '#/config/theme/images';
import { canRecognizeText } from '#/platform/text-recognition';
import { getStorefrontData } from '#/store/sessionSelectors';

/** Whether papers can be scanned: where there is a camera and the market allows it. */
export const useCanScanDocuments = (): boolean =>
  useSelector(getStorefrontData)?.docScanningApp === 'true' && canRecognizeText();

interface Props {
  /** What a screen reader says. */
  label: string;
  /** Stands before the camera, unless large letters need the room for the number. */
  caption?: string;
  onPress: () => unknown;
}

/** A small camera at the end of a paper's number, which fills in the paper. */
export const ScanButton = ({ label, caption, onPress }: Props) => {
  const hasRoom = useHasEnoughWidth();
  return (
    <Touchable
      accessibilityLabel={label}
      hitSlop={{ top: 12, bottom: 12, left: 12, right: 12 }}
      onPress={onPress}
      style={styles.camera}
    >
      {caption && hasRoom && <Text variant="caption">{caption}</Text>}
      <Image accessible={false} source={images.TIMATIC_VISA_CAMERA_SCAN} style={styles.picture} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  camera: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  picture: { width: 20, height: 20 },
});
