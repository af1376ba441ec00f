import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import { OverlayFrame, type OverlayProps, areBothHidden } from '../overlay/OverlayFrame';
import { HeaderBand } from './HeaderBand';

interface OverlayBigHeaderModalWrapperProps extends OverlayProps {
  title?: string;
  onBack?: () => unknown;
  showCancel?: boolean;
  cancelLabel?: string;
  onCancelPress?: () => unknown;
  warningModal?: boolean;
  /** Key of `images` for the header. */
  customBackground?: string;
  isHavana?: boolean;
}

const noop = (): void => undefined;

const OverlayBigHeaderModalWrapper = ({
  children,
  title,
  onPress = noop,
  onBack = onPress,
  showCancel = false,
  cancelLabel,
  onCancelPress = noop,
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
