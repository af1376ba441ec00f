import { memo, type ReactNode } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import { type ColorKey, type GlyphName, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

import { OverlayFrame, type OverlayProps, areBothHidden } from '../overlay/OverlayFrame';

interface OverlayModalWrapperProps extends OverlayProps {
  title?: ReactNode;
  icon?: GlyphName;
  iconColor?: ColorKey;
  iconSize?: number;
  /** 1 adds a warning image to the header. Any number but 0 moves the card to the lower edge. */
  count?: number;
  closesOnBack?: boolean;
  onBack?: () => unknown;
}

const noop = (): void => undefined;

type HeaderProps = Pick<
  OverlayModalWrapperProps,
  'title' | 'icon' | 'iconColor' | 'iconSize' | 'showClose' | 'count'
>;

const Header = (props: HeaderProps) => {
  const { title, icon, iconColor, iconSize, showClose, count } = props;
  return (
    <View style={[styles.header, !showClose && styles.headerWithoutClose]}>
      {icon && <Icon name={icon} color={iconColor} size={iconSize} lineHeight={iconSize} />}
      {count === 1 && <Image source={images.CARDS_WARNING} style={styles.image} />}
      <Text variant="title" size={18} level={2} style={styles.title}>
        {title}
      </Text>
    </View>
  );
};

const OverlayModalWrapper = ({
  title,
  icon,
  iconColor = 'QV_BRAND_BLUE',
  iconSize = 40,
  count = 0,
  closesOnBack,
  onBack,
  children,
  ...frame
}: OverlayModalWrapperProps) => {
  const { showClose = true, onPress = noop } = frame;
  // Android's back button does nothing here. In a browser, Back closes the overlay, because it would
  // leave the page below otherwise.
  const isClosedByBack = closesOnBack ?? (Platform.OS === 'web' && showClose);
  return (
    <OverlayFrame
      {...frame}
      title={title}
      closeButtonColor="QV_BRAND_BLUE"
      onBack={onBack ?? (isClosedByBack ? onPress : noop)}
      isAtBottom={count !== 0}
    >
      {title ? <Header {...{ title, icon, iconColor, iconSize, showClose, count }} /> : null}
      {children}
    </OverlayFrame>
  );
};

const { scaleCoefficient } = metrics;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15 * scaleCoefficient,
    paddingTop: 18 * scaleCoefficient,
    paddingBottom: 8,
    paddingLeft: 20,
    paddingRight: 60 * scaleCoefficient,
  },
  headerWithoutClose: { paddingRight: 20 },
  image: { width: 55, height: 55 },
  title: { flex: 1 },
});

export default memo(OverlayModalWrapper, areBothHidden);
