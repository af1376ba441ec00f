import type { StyleProp, ViewStyle } from 'react-native';

import { Announced, Text } from '#/components/text';

interface Props {
  /** By which its field names it. */
  id?: string;
  /** Empty while all is well. */
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** What is wrong with a field. */
export const FieldError = ({ id, text, style }: Props) => (
  <Announced words={text} style={style}>
    {text !== '' && (
      <Text id={id} variant="caption" tone="urgent">
        {text}
      </Text>
    )}
  </Announced>
);
