import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { metrics } from '#/config/theme';
import { getPagePartProps } from '#/platform/navigation/getPagePartProps';

import { FormScrollView } from './engine/FormScrollView';

export const FormTabContent = ({ children }: { children: ReactNode }) => (
  <FormScrollView
    {...getPagePartProps('scrolling')}
    automaticallyAdjustKeyboardInsets={false}
    contentContainerStyle={styles.fields}
    showsVerticalScrollIndicator={false}
  >
    {children}
  </FormScrollView>
);

const styles = StyleSheet.create({ fields: { padding: metrics.padding } });
