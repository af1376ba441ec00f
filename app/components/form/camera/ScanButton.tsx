/*
 * Offers a camera button for forms, and a hook that tells whether document scanning is available
 * at all. The button doesn't call the hook, so its user has to decide whether to show it.
 */
import { Image, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { Text } from '#/components/text';
import { images } from '#/config/theme/images';
import { canRecognizeText } from '#/platform/text-recognition';
import { getStorefrontData } from '#/store/sessionSelectors';

/**
 * The storefront setting is text, so only the exact string 'true' counts; missing storefront data
 * gives false.
 */
export const useCanScanDocuments = (): boolean =>
  useSelector(getStorefrontData)?.docScanningApp === 'true' && canRecognizeText();

interface Props {
  label: string;
  caption?: string;
  onPress: () => unknown;
}

/**
 * On narrow screens the caption is dropped, but the label still names the button for screen
 * readers.
 */
export const ScanButton = ({ label, caption, onPress }: Props) => {
  const hasEnoughWidth = useHasEnoughWidth();
  return (
    <Touchable
      accessibilityLabel={label}
      hitSlop={{ top: 12, bottom: 12, left: 12, right: 12 }}
      onPress={onPress}
      style={styles.button}
    >
      {caption && hasEnoughWidth && <Text variant="caption">{caption}</Text>}
      <Image accessible={false} source={images.TIMATIC_VISA_CAMERA_SCAN} style={styles.image} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  image: { width: 20, height: 20 },
});
