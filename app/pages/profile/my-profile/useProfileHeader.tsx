import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { colors } from '#/config/theme';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import { HEADER_CONTENT_HEIGHT, ProfileHeaderContent } from './ProfileHeaderContent';
import { ProfileTopBar, PROFILE_TOP_BAR_HEIGHT } from './ProfileTopBar';

export const useProfileHeader = (member: UserProfileUIModel): CollapsingHeader => {
  const { top } = useSafeAreaInsets();
  const minHeight = top + PROFILE_TOP_BAR_HEIGHT;
  const height = minHeight + HEADER_CONTENT_HEIGHT;
  const render = (y: Animated.Value) => {
    const translateY = y.interpolate({
      inputRange: [0, HEADER_CONTENT_HEIGHT],
      outputRange: [0, HEADER_CONTENT_HEIGHT],
      extrapolate: 'clamp',
    });
    const pull = y.interpolate({
      inputRange: [-height, 0],
      outputRange: [height, 0],
      extrapolate: 'clamp',
    });
    return (
      <>
        <Animated.View
          pointerEvents="none"
          style={[
            StyleSheet.absoluteFill,
            styles.background,
            { transform: [{ translateY: pull }] },
          ]}
        />
        <View pointerEvents="box-none" style={styles.header}>
          <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.background]} />
          <Animated.View
            pointerEvents="box-none"
            style={[
              styles.bar,
              styles.background,
              { paddingTop: top, transform: [{ translateY }] },
            ]}
          >
            <ProfileTopBar title={member.passengerData.getShortName()} />
          </Animated.View>
          <ProfileHeaderContent member={member} />
        </View>
      </>
    );
  };
  return { height, minHeight, render };
};

const styles = StyleSheet.create({
  header: { flex: 1, overflow: 'hidden' },
  background: { backgroundColor: colors.QV_BRAND_BLUE },
  bar: { zIndex: 1 },
});
