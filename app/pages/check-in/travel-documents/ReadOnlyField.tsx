import { View } from 'react-native';

import { AccessibleGroup, Text } from '#/components/text';

/** A value that cannot be changed, shown among the fields of a form. */
export const ReadOnlyField = ({ label, value }: { label: string; value: string }) => (
  <AccessibleGroup label={`${label}: ${value}`}>
    <View style={{ gap: 2, marginBottom: 24 }}>
      <Text variant="caption" tone="quiet">
        {label}
      </Text>
      <Text>{value}</Text>
    </View>
  </AccessibleGroup>
);
