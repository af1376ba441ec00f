import { View } from 'react-native';

import { AccessibleGroup, Text } from '#/components/text';

export const ReadOnlyField = ({ label, value }: { label: string; value: string }) => (
  <AccessibleGroup label={`${label}: ${value}`}>
    <View style={{ gap: 2, marginBottom: 24 }}>
      <Text variant="caption" tone="secondary">
        {label}
      </Text>
      <Text>{value}</Text>
    </View>
  </AccessibleGroup>
);
