import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  passenger?: { firstName?: string | null; lastName?: string | null } | null;
  ground?: ColorKey;
}

/** The initials of a passenger. Their name stands beside them. */
export const PassengerAvatar = ({ passenger, ground = 'GREY' }: Props) => {
  const initials = [passenger?.firstName, passenger?.lastName].map((name) => name?.charAt(0) ?? '');
  return (
    <View aria-hidden style={[styles.avatar, { backgroundColor: colors[ground] }]}>
      <Text variant="title" tone="light" maxFontSizeMultiplier={1.2}>
        {passenger ? initials.join('').toUpperCase() : 'P'}
      </Text>
    </View>
  );
};

const SIZE = 44;

const styles = StyleSheet.create({
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
  },
});
