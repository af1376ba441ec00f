import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  person: { firstName?: string; lastName?: string };
  size: number;
  color?: ColorKey;
}

const LARGE = 60;

const capital = (name?: string): string => (name ?? '').charAt(0).toUpperCase();

/** A passenger by the first letters of their names. */
export const Initials = ({ person, size, color = 'QV_LIGHT_BLUE' }: Props) => (
  <View
    aria-hidden
    style={[
      styles.badge,
      { width: size, height: size, borderRadius: size / 2, backgroundColor: colors[color] },
    ]}
  >
    <Text variant={size < LARGE ? 'title' : 'heading'} tone="light" maxFontSizeMultiplier={1.2}>
      {capital(person.firstName) + capital(person.lastName)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
});
