import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from './Text';

interface Props {
  name: string;
  detail?: string | false | null;
  style?: StyleProp<ViewStyle>;
}

export const NameAndDetail = ({ name, detail, style }: Props) => (
  <View style={[styles.texts, style]}>
    <Text variant="strong">{name}</Text>
    {detail ? (
      <Text variant="caption" tone="secondary">
        {detail}
      </Text>
    ) : null}
  </View>
);

/** In a row that wraps, long texts break at the end of the row instead of overflowing it. */
const styles = StyleSheet.create({ texts: { maxWidth: '100%' } });
