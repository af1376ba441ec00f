import { Platform, StyleSheet } from 'react-native';

import { Text } from './Text';
import { useTranslations } from './useTranslations';

const groupProps = Platform.OS === 'web' && { role: 'img' as const };

/** A price or a time that holds no more. Who only hears it is told so, and does not see it struck through. */
export const StrikethroughText = ({ children }: { children: string }) => {
  const t = useTranslations();
  return (
    <Text
      {...groupProps}
      aria-label={t('NATIVE_A11Y_FORMER', { value: children })}
      variant="caption"
      tone="quiet"
      style={styles.former}
    >
      {children}
    </Text>
  );
};

const styles = StyleSheet.create({ former: { textDecorationLine: 'line-through' } });
