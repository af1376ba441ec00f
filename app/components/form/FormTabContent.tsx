import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { metrics } from '#/config/theme';
import { getPagePartProps } from '#/platform/navigation/getPagePartProps';

import { FormScrollView } from './engine/FormScrollView';

/** One of the forms in a `FormLayout`. It scrolls where the keyboard leaves little room. */
export const FormTabContent = ({ children }: { children: ReactNode }) => (
  <FormScrollView
    {...getPagePartProps('scrolling')}
    // The frame around it does.
    automaticallyAdjustKeyboardInsets={false}
    contentContainerStyle={styles.fields}
    showsVerticalScrollIndicator={false}
  >
    {children}
  </FormScrollView>
);

const styles = StyleSheet.create({ fields: { padding: metrics.padding } });
