import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from './Text';

interface Props {
  name: string;
  detail?: string | false | null;
  style?: StyleProp<ViewStyle>;
}

/** The name of a row, and what else is to be known about it in a quiet line below. */
export const NameAndDetail = ({ name, detail, style }: Props) => (
  <View style={[styles.words, style]}>
    <Text variant="strong">{name}</Text>
    {detail ? (
      <Text variant="caption" tone="quiet">
        {detail}
      </Text>
    ) : null}
  </View>
);

/** In a row that wraps, too long a line breaks at its end. */
const styles = StyleSheet.create({ words: { maxWidth: '100%' } });
