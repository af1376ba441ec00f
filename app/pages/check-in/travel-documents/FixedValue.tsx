import { View } from 'react-native';

import { Spoken, Text } from '#/components/text';

/** Something that is settled, among fields that a traveller fills in. */
export const FixedValue = ({ label, value }: { label: string; value: string }) => (
  <Spoken words={`${label}: ${value}`}>
    <View style={{ gap: 2, marginBottom: 24 }}>
      <Text variant="caption" tone="quiet">
        {label}
      </Text>
      <Text>{value}</Text>
    </View>
  </Spoken>
);
