import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Text } from './Text';

interface Props {
  name: string;
  detail?: string | false | null;
  style?: StyleProp<ViewStyle>;
}

/** The name of a row, and what else is to be known about it in a quiet line below. */
export const NameAndDetail = ({ name, detail, style }: Props) => (
  <View style={style}>
    <Text variant="strong">{name}</Text>
    {detail ? (
      <Text variant="caption" tone="quiet">
        {detail}
      </Text>
    ) : null}
  </View>
);
