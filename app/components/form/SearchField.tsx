import { useCallback, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { colors, fonts, global, metrics } from '#/config/theme';

import Icon from '#/components/controls/icon/Icon';
import { hasNativeDriver, getAnimationDuration } from '#/components/page/motion';
import { ScreenReaderAnnouncement, useTranslations } from '#/components/text';
import { hasOnScreenKeyboard } from '#/platform/keyboard';

const RESTING_SCALE = 0.9;
const SCROLL_THRESHOLD = 30 * metrics.scaleCoefficient;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * Returns values that widen the search field while the list is scrolled. `barPresence` goes from 0
 * to 1 at the same time, to fade in a bar behind the field.
 */
export const useSearchFieldScale = () => {
  const [scale] = useState(() => new Animated.Value(RESTING_SCALE));
  const [barPresence] = useState(() =>
    scale.interpolate({ inputRange: [RESTING_SCALE, 1], outputRange: [0, 1] }),
  );
  const isScrolled = useRef(false);
  const onScroll = useCallback(
    ({ nativeEvent }: ScrollEvent) => {
      const isNowScrolled = nativeEvent.contentOffset.y > SCROLL_THRESHOLD;
      if (isNowScrolled === isScrolled.current) return;
      isScrolled.current = isNowScrolled;
      Animated.timing(scale, {
        toValue: isNowScrolled ? 1 : RESTING_SCALE,
        duration: getAnimationDuration(300),
        useNativeDriver: hasNativeDriver,
      }).start();
    },
    [scale],
  );
  return { scale, barPresence, onScroll };
};

interface Props {
  label: string;
  search: string;
  onSearch: (text: string) => void;
  /** Number of matches, for screen readers. The list itself has to announce that there are none. */
  resultCount?: number;
}

export const SearchField = ({ label, search, onSearch, resultCount = 0 }: Props) => {
  const t = useTranslations();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.field, isFocused && styles.focused]}>
      <TextInput
        aria-label={label}
        autoCapitalize="none"
        autoCorrect={false}
        // Enter closes the on-screen keyboard, which covers the list. With another keyboard, the
        // field keeps the focus.
        blurOnSubmit={hasOnScreenKeyboard()}
        onBlur={() => setIsFocused(false)}
        onChangeText={onSearch}
        onFocus={() => setIsFocused(true)}
        placeholder={label}
        placeholderTextColor={colors.GREY}
        returnKeyType="search"
        style={styles.text}
        value={search}
      />
      <Icon color="GREY" lineHeight={20} name="SEARCH" size={20} />
      <ScreenReaderAnnouncement
        message={search && resultCount ? t.plural('NATIVE_A11Y_FOUND', resultCount) : ''}
      />
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  field: {
    ...global.deepShadow,
    flexDirection: 'row',
    alignItems: 'center',
    height: Math.max(48, scaled(50)),
    paddingHorizontal: scaled(14),
    borderRadius: 25,
    borderWidth: 2,
    borderColor: colors.WHITE,
    backgroundColor: colors.WHITE,
  },
  focused: { borderColor: colors.QV_SKY_BLUE },
  text: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: scaled(18),
    ...Platform.select({ web: { outlineStyle: 'solid', outlineWidth: 0 } }),
  },
});
