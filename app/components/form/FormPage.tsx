import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { metrics } from '#/config/theme';
import { partOfPage } from '#/platform/navigation/partOfPage';

import { FormScrollView } from './engine/FormScrollView';

/** One of the forms in a `FormFrame`. It scrolls where the keyboard leaves little room. */
export const FormPage = ({ children }: { children: ReactNode }) => (
  <FormScrollView
    {...partOfPage('scrolling')}
    // The frame around it does.
    automaticallyAdjustKeyboardInsets={false}
    contentContainerStyle={styles.fields}
    showsVerticalScrollIndicator={false}
  >
    {children}
  </FormScrollView>
);

const styles = StyleSheet.create({ fields: { padding: metrics.padding } });
