import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { FormScrollView } from '#/components/form/engine/FormScrollView';

/** One of the two ways to find a trip. It scrolls where the keyboard leaves little room. */
export const FormPage = ({ children }: { children: ReactNode }) => (
  <FormScrollView
    // The frame around it does.
    automaticallyAdjustKeyboardInsets={false}
    contentContainerStyle={styles.fields}
  >
    {children}
  </FormScrollView>
);

const styles = StyleSheet.create({ fields: { gap: 4, padding: 20 } });
