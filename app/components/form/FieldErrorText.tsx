import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { LiveRegion, Text } from '#/components/text';

interface Props {
  /** By which its field names it. */
  id?: string;
  /** The field's own name: who hears of the error is in another field already. */
  name?: string;
  /** Empty while all is well. */
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** What is wrong with a field. */
export const FieldErrorText = ({ id, name, text, style }: Props) => (
  <LiveRegion message={text && name ? `${name}: ${text}` : text} style={style}>
    {text !== '' && name && <Text style={styles.heardOnly}>{`${name}: `}</Text>}
    {text !== '' && (
      <Text id={id} variant="caption" tone="urgent">
        {text}
      </Text>
    )}
  </LiveRegion>
);

const styles = StyleSheet.create({
  heardOnly: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
