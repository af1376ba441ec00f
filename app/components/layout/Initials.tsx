/*
 * Draws a round badge with a person's initials, or a fixed letter when there is no person.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  person?: { firstName?: string | null; lastName?: string | null } | null;
  size?: number;
  color: ColorKey;
}

/**
 * Badges from this size on use the larger text variant: 59 still gets `title`, 60 gets `heading`.
 */
const LARGE_SIZE = 60;

/** Hidden from screen readers: the traveler's full name must be beside it. */
export const Initials = ({ person, size = 44, color }: Props) => {
  // A missing name adds no letter: "ada" without a last name gives "A". A person with neither name
  // gets an empty badge, not the fixed letter.
  const letters = [person?.firstName, person?.lastName].map((name) => (name ?? '').charAt(0));
  return (
    <View
      aria-hidden
      style={[
        styles.badge,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: colors[color] },
      ]}
    >
      <Text
        variant={size < LARGE_SIZE ? 'title' : 'heading'}
        tone="inverse"
        maxFontSizeMultiplier={1.2}
      >
        {person ? letters.join('').toUpperCase() : 'P'}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
});
