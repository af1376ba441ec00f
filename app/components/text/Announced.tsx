import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';

import { sayOnIPhone } from './useSaidChanges';

interface Props extends ViewProps {
  /** The whole of it, as one would read it out; nothing while there is nothing to tell. */
  words: string;
}

/** What appears by itself: screen readers say it at once, and an alert before anything else. */
export const Announced = ({ words, role, ...view }: Props) => {
  const isUrgent = role === 'alert';
  useEffect(() => sayOnIPhone(words, isUrgent), [words, isUrgent]);
  return <View role={role} aria-live={isUrgent ? 'assertive' : 'polite'} {...view} />;
};
