import { memo, type ReactNode } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import { type ColorKey, type GlyphName, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

import { OverlayFrame, type OverlayProps, areBothHidden } from '../overlay/OverlayFrame';

interface OverlayModalWrapperProps extends OverlayProps {
  title?: ReactNode;
  /** Drawn beside the title; without a title there is no icon either. */
  icon?: GlyphName;
  iconColor?: ColorKey;
  iconSize?: number;
  /** 1 adds the warning picture to the header; any number but 0 puts the card at the bottom. */
  count?: number;
  /** Android's back button closes it as the cross does. */
  closesOnBack?: boolean;
  /** Where that button leads, and the browser's, from a card without a cross. */
  onBack?: () => unknown;
}

const ignore = (): void => undefined;

type HeaderProps = Pick<
  OverlayModalWrapperProps,
  'title' | 'icon' | 'iconColor' | 'iconSize' | 'showClose' | 'count'
>;

const Header = (props: HeaderProps) => {
  const { title, icon, iconColor, iconSize, showClose, count } = props;
  return (
    <View style={[styles.header, !showClose && styles.headerWithoutClose]}>
      {icon && <Icon name={icon} color={iconColor} size={iconSize} lineHeight={iconSize} />}
      {count === 1 && <Image source={images.CARDS_WARNING} style={styles.picture} />}
      <Text variant="title" size={18} level={2} style={styles.title}>
        {title}
      </Text>
    </View>
  );
};

/** A card over a dimmed screen, which a screen shows on top of itself without navigating. */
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
  const { showClose = true, onPress = ignore } = frame;
  // Else Android's button leaves it open; a browser's Back must not leave the page under it instead.
  const hasWayBack = closesOnBack ?? (Platform.OS === 'web' && showClose);
  return (
    <OverlayFrame
      {...frame}
      title={title}
      closeButtonColor="QV_BRAND_BLUE"
      onBack={onBack ?? (hasWayBack ? onPress : ignore)}
      isAtBottom={count !== 0}
    >
      {title ? <Header {...{ title, icon, iconColor, iconSize, showClose, count }} /> : null}
      {children}
    </OverlayFrame>
  );
};

const { scaleCoefficient } = metrics;

const styles = StyleSheet.create({
  // A title of one line stands level with the cross.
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
  picture: { width: 55, height: 55 },
  title: { flex: 1 },
});

export default memo(OverlayModalWrapper, areBothHidden);
