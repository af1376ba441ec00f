import { useEffect, useState } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { RootState } from '#/store/asyncActions';
import { getPNRHasNotification } from '#/store/trips/tripStatus';

interface Props {
  pnrCode: string;
  scrollY: Animated.Value;
}

export const AlertsHint = ({ pnrCode, scrollY }: Props) => {
  const t = useTranslations();
  const isSubscribed = useSelector((state: RootState) => getPNRHasNotification(state, pnrCode));
  // If the alerts were on at first, the hint stays hidden when the user turns them off.
  const [wasSubscribed] = useState(isSubscribed);
  const [hasScrolled, setHasScrolled] = useState(false);
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => value > 0 && setHasScrolled(true));
    return () => scrollY.removeListener(listener);
  }, [scrollY]);
  const isHidden = wasSubscribed || isSubscribed || hasScrolled;
  return (
    <TransitionView duration={300} to={{ opacity: isHidden ? 0 : 1 }}>
      <View aria-hidden={isHidden} style={styles.hint}>
        <Icon name="BELL" color="WHITE" size={14} lineHeight={20} />
        <Text variant="caption" tone="inverse" maxFontSizeMultiplier={1.2}>
          {t('NATIVE_NOTIFICATIONS_REINSTALL_TITLE')}
        </Text>
      </View>
    </TransitionView>
  );
};

const styles = StyleSheet.create({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.QV_BRAND_BLUE_ALPHA_50,
  },
});
