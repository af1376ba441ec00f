import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector, useStore } from 'react-redux';

import Pager, { type PagerHandle } from '#/components/layout/pager';
import Touchable from '#/components/controls/touchable/Touchable';
import { ScreenReaderAnnouncement, Text, useTranslations } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { Gradient } from '#/platform/gradient';
import { useScreenEvents } from '#/platform/navigation';
import { isWebUrl, toHttps } from '#/platform/open-url';
import { setSeenTutorial } from '#/store/appActions';
import { checkNewPrivacyPolicy } from '#/store/appSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import BannerPage, { BAR_HEIGHT } from './BannerPage';
import { type Banner, getBannerColor, getBanners } from './banners';
import Clouds from './Clouds';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ONBOARDING_START: {
      onComplete: (page?: string) => void;
    };
  }
}

interface BannerButtonProps {
  label: string;
  isSolid: boolean;
  fill?: string;
  labelColor: string;
  onPress: () => void;
}

/** With a larger font, two buttons would not fit beside each other on a narrow phone. */
const MAX_FONT_SCALE = 1.6;

const BannerButton = ({
  label,
  isSolid,
  fill = colors.WHITE,
  labelColor,
  onPress,
}: BannerButtonProps) =>
  label ? (
    <Touchable onPress={onPress} style={[styles.action, isSolid && { backgroundColor: fill }]}>
      <Text
        variant="title"
        color={isSolid ? labelColor : colors.WHITE}
        center
        maxFontSizeMultiplier={MAX_FONT_SCALE}
      >
        {label}
      </Text>
    </Touchable>
  ) : (
    <View />
  );

const useBannerBackground = (banners: readonly Banner[]) => {
  const [position] = useState(() => new Animated.Value(0));
  // `interpolate` needs at least two values.
  const backgroundColor =
    banners.length > 1
      ? position.interpolate({
          inputRange: banners.map((_, index) => index),
          outputRange: banners.map(getBannerColor),
          extrapolate: 'clamp',
        })
      : getBannerColor(banners[0] ?? {});
  return { backgroundColor, move: (to: number) => position.setValue(to) };
};

interface Props extends PropsOf<'ONBOARDING_START'> {
  dispatch: AppDispatch;
}

const OnboardingStart = ({ componentId, onComplete, dispatch }: Props) => {
  const promos = useSelector(({ banner }: RootState) => banner.promos);
  // The user keeps reading the same banners, even if the position changes the market meanwhile.
  const [banners] = useState(() => getBanners(promos));
  const t = useTranslations();
  const insets = useSafeAreaInsets();
  const pager = useRef<PagerHandle>(null);
  const [currentIndex, setCurrentIndex] = useState(0);
  const { backgroundColor, move } = useBannerBackground(banners);

  useEffect(() => void dispatch(setSeenTutorial(true)), [dispatch]);

  // This screen waits behind the privacy notice. If the user returns from there without accepting
  // it, the selection of the market opens again.
  const { getState } = useStore<RootState>();
  useScreenEvents({
    componentDidAppear: () => {
      if (!checkNewPrivacyPolicy(getState())) return;
      const screen = ScreenNames.LANGUAGE_SELECTION;
      void NavigationService.resetTo(componentId, { screen, passProps: { onComplete } });
    },
  });

  const banner = banners[currentIndex] ?? {};
  const color = getBannerColor(banner);
  const isLast = currentIndex >= banners.length - 1;
  // The last page always has a button, even if the content service gives it no text.
  const secondLabel =
    banner.calltoaction2 || (isLast ? t('NATIVE_ONBOARDING_BUTTON_CONTINUE') : '');

  const pressFirst = () => {
    const target = toHttps(banner.cat1_url ?? '');
    if (isWebUrl(target)) void goToWebview(target);
    else onComplete(target);
  };
  const pressSecond = () => {
    if (banner.cat2_url) onComplete(toHttps(banner.cat2_url));
    else if (isLast) onComplete();
    else {
      pager.current?.goTo(currentIndex + 1);
      setCurrentIndex(currentIndex + 1);
    }
  };

  return (
    <Animated.View style={[styles.screen, { backgroundColor, paddingTop: insets.top }]}>
      <Clouds />
      <Pager ref={pager} onPositionChange={move} onPageChange={setCurrentIndex}>
        {banners.map((page, index) => (
          <BannerPage key={index} banner={page} index={index} isCurrent={index === currentIndex} />
        ))}
      </Pager>
      <ScreenReaderAnnouncement message={currentIndex > 0 ? (banner.onboardingtitle ?? '') : ''} />
      <Gradient colors={[`${color}10`, color]} style={styles.gradient} pointerEvents="none">
        <View style={styles.dots}>
          {banners.map((_, index) => (
            <View key={index} style={[styles.dot, index === currentIndex && styles.currentDot]} />
          ))}
        </View>
      </Gradient>
      <View style={[styles.bar, { paddingBottom: insets.bottom }]}>
        <BannerButton
          label={banner.calltoaction1 ?? ''}
          isSolid={banner.isbuttoncta1 === 'true'}
          labelColor={color}
          onPress={pressFirst}
        />
        <BannerButton
          label={secondLabel}
          isSolid={banner.isbuttoncta2 === 'true'}
          fill={isLast ? colors.QV_RED : colors.WHITE}
          labelColor={isLast ? colors.WHITE : color}
          onPress={pressSecond}
        />
      </View>
    </Animated.View>
  );
};

OnboardingStart.displayName = 'Onboarding Start';
OnboardingStart.navigatorStyle = { navBarHidden: true, statusBarColor: colors.TRANSPARENT };

export default OnboardingStart;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  gradient: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 150,
    paddingBottom: BAR_HEIGHT,
    justifyContent: 'flex-end',
  },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingBottom: 12 },
  dot: { width: 10, height: 10, borderRadius: 5, opacity: 0.2, backgroundColor: colors.WHITE },
  currentDot: { opacity: 1 },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    minHeight: BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    borderTopLeftRadius: 42,
    borderTopRightRadius: 42,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  action: {
    minHeight: 44,
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 22,
  },
});
