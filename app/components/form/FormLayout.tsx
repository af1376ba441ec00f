import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PageFooter } from '#/components/page/PageFooter';
import { colors, metrics } from '#/config/theme';
import { getPagePartProps } from '#/platform/navigation/getPagePartProps';

interface Props {
  footer: ReactNode;
  children: ReactNode;
}

/** A page of forms that scroll by themselves. Its footer stays above the keyboard. */
export const FormLayout = ({ footer, children }: Props) => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      {...getPagePartProps('whole')}
      behavior="padding"
      // On Android all pages do so.
      enabled={Platform.OS === 'ios'}
      // The page begins below the top bar, and above the keyboard it need not keep free of the device's edge.
      keyboardVerticalOffset={top + metrics.navHeight - bottom}
      style={styles.page}
    >
      {children}
      <View style={{ paddingBottom: bottom }}>
        <PageFooter>{footer}</PageFooter>
      </View>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.WHITE } });
