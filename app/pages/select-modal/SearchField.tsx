import { useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { Icon } from '#/components/icon';
import { hasNativeDriver, motionTime } from '#/components/motion';
import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, global, metrics } from '#/config/theme';

const RESTING_SCALE = 0.9;
const SCROLLED_FROM = 30 * metrics.scaleCoefficient;

/** The field rests a little smaller on the coloured band and fills the width while the list is scrolled. */
export const useSearchFieldScale = () => {
  const [scale] = useState(() => new Animated.Value(RESTING_SCALE));
  const isScrolled = useRef(false);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = nativeEvent.contentOffset.y > SCROLLED_FROM;
    if (next !== isScrolled.current) {
      isScrolled.current = next;
      Animated.timing(scale, {
        toValue: next ? 1 : RESTING_SCALE,
        duration: motionTime(300),
        useNativeDriver: hasNativeDriver,
      }).start();
    }
  };
  return { scale, onScroll };
};

interface Props {
  search: string;
  onSearch: (text: string) => void;
}

export const SearchField = ({ search, onSearch }: Props) => {
  const label = TranslateManager.get('NATIVE_SELECT_MODAL_SEARCH');
  return (
    <View style={styles.field}>
      <TextInput
        aria-label={label}
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={onSearch}
        placeholder={label}
        placeholderTextColor={colors.GREY}
        returnKeyType="search"
        style={styles.text}
        value={search}
      />
      <Icon color="GREY" lineHeight={20} name="SEARCH" size={20} />
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  field: {
    ...global.deepShadow,
    flexDirection: 'row',
    alignItems: 'center',
    height: scaled(50),
    paddingHorizontal: scaled(16),
    borderRadius: 25,
    backgroundColor: colors.WHITE,
  },
  text: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: scaled(18),
  },
});
