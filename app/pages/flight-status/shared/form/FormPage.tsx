import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { Styles } from './FlightStatusForm.styles';

/** One of the two ways to search. It scrolls where the keyboard leaves little room. */
export const FormPage = ({ children }: { children: ReactNode }) => (
  <ScrollView
    contentContainerStyle={Styles.fields}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
  >
    {children}
  </ScrollView>
);
