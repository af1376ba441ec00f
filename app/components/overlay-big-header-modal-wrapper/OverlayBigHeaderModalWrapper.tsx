import { memo, type ReactNode } from 'react';
import { type DimensionValue, ScrollView, StyleSheet, Text, View } from 'react-native';

import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, metrics } from '#/config/theme';

import { ButtonIcon } from '../button-icon';
import { Card } from '../card';
import { OverlayFrame } from '../overlay/OverlayFrame';
import { Touchable } from '../touchable';
import { HeaderBand } from './HeaderBand';

export interface OverlayBigHeaderModalWrapperProps {
  /** Owned by the caller; no press hides the dialog by itself. */
  visible: boolean;
  children?: ReactNode;
  title?: string;
  /** The ground, the cross or the back button asks to close. */
  onPress?: () => void;
  showClose?: boolean;
  /** A strip under the content to cancel with. */
  showCancel?: boolean;
  cancelLabel?: string;
  onCancelPress?: () => unknown;
  cardWidth?: DimensionValue;
  /** The warning picture in place of the information picture. */
  warningModal?: boolean;
  /** A key of `images` for the header. */
  customBackground?: string;
  /** The notice for travellers to Cuba in place of the title. */
  isHavana?: boolean;
}

const ignore = (): void => undefined;

/** A dialog under a large picture with a white title. */
const OverlayBigHeaderModalWrapper = ({
  visible,
  children,
  title,
  onPress = ignore,
  showClose = true,
  showCancel = false,
  cancelLabel = TranslateManager.get('NATIVE_BUTTON_CANCEL'),
  onCancelPress = ignore,
  cardWidth = metrics.width - 20,
  warningModal = false,
  customBackground,
  isHavana = false,
}: OverlayBigHeaderModalWrapperProps) => (
  <OverlayFrame
    visible={visible}
    backdropColor={colors.BLACK_90_ALPHA}
    onBackdropPress={onPress}
    onRequestClose={onPress}
  >
    <Card padding={0} style={[styles.card, { width: cardWidth }]}>
      <ScrollView bounces={false} style={styles.content}>
        <HeaderBand {...{ title, warningModal, customBackground, isHavana }} />
        <View>{children}</View>
        {showCancel && (
          <Touchable onPress={onCancelPress} style={styles.cancel}>
            <Text style={styles.cancelLabel}>{cancelLabel}</Text>
          </Touchable>
        )}
      </ScrollView>
      {showClose && (
        <ButtonIcon
          icon="CROSS"
          color="WHITE"
          touchablePadding={12}
          fontSize={17}
          lineHeight={17}
          style={styles.close}
          onPress={onPress}
        />
      )}
    </Card>
  </OverlayFrame>
);

const { fontXXSmall, scaleCoefficient } = metrics;

const styles = StyleSheet.create({
  card: { maxHeight: '100%', overflow: 'hidden' },
  content: { flexGrow: 0 },
  close: {
    position: 'absolute',
    top: 5 * scaleCoefficient,
    right: 5 * scaleCoefficient,
    zIndex: 99,
    backgroundColor: colors.TRANSPARENT,
  },
  cancel: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.GREY_BACKGROUND,
  },
  cancelLabel: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: fontXXSmall,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY,
  },
});

export default memo(OverlayBigHeaderModalWrapper);
