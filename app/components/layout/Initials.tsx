import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  /** Nobody where a place is still free. */
  person?: { firstName?: string | null; lastName?: string | null } | null;
  size?: number;
  color: ColorKey;
}

const LARGE = 60;

/** A traveller by the first letters of their names. The whole name stands beside them. */
export const Initials = ({ person, size = 44, color }: Props) => {
  const letters = [person?.firstName, person?.lastName].map((name) => (name ?? '').charAt(0));
  return (
    <View
      aria-hidden
      style={[
        styles.badge,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: colors[color] },
      ]}
    >
      <Text variant={size < LARGE ? 'title' : 'heading'} tone="inverse" maxFontSizeMultiplier={1.2}>
        {person ? letters.join('').toUpperCase() : 'P'}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
});
