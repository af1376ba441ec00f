import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { OverlayFrame, type OverlayProps, areBothHidden } from '../overlay/OverlayFrame';
import { HeaderBand } from './HeaderBand';

interface OverlayBigHeaderModalWrapperProps extends OverlayProps {
  title?: string;
  /** Where Back leads, unless it does the same as the cross. */
  onBack?: () => unknown;
  /** A strip under the content to cancel with. */
  showCancel?: boolean;
  cancelLabel?: string;
  onCancelPress?: () => unknown;
  /** The warning picture in place of the information picture. */
  warningModal?: boolean;
  /** A key of `images` for the header. */
  customBackground?: string;
  /** The notice for travellers to Cuba in place of the title. */
  isHavana?: boolean;
}

const ignore = (): void => undefined;

/** A dialog under a large picture with a white title. The back button asks to close it too. */
const OverlayBigHeaderModalWrapper = ({
  children,
  title,
  onPress = ignore,
  onBack = onPress,
  showCancel = false,
  cancelLabel,
  onCancelPress = ignore,
  warningModal = false,
  customBackground,
  isHavana = false,
  ...frame
}: OverlayBigHeaderModalWrapperProps) => {
  const t = useTranslations();
  return (
    <OverlayFrame
      {...frame}
      title={title}
      closeButtonColor="WHITE"
      backdropColor={colors.BLACK_90_ALPHA}
      onPress={onPress}
      onBack={() => void onBack()}
    >
      <HeaderBand {...{ title, warningModal, customBackground, isHavana }} />
      <View>{children}</View>
      {showCancel && (
        <Touchable onPress={onCancelPress} style={styles.cancel}>
          <View style={styles.cancelLabel}>
            <Text variant="caption" tone="secondary" center>
              {cancelLabel ?? t('NATIVE_BUTTON_CANCEL')}
            </Text>
          </View>
        </Touchable>
      )}
    </OverlayFrame>
  );
};

const styles = StyleSheet.create({
  cancel: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.GREY_BACKGROUND,
  },
  cancelLabel: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.GREY },
});

export default memo(OverlayBigHeaderModalWrapper, areBothHidden);
