import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';

import { announceOnIos } from './useAnnounceChanges';

interface Props extends ViewProps {
  /** The whole of it, as one would read it out; nothing while there is nothing to tell. */
  message: string;
}

/** What appears by itself: screen readers say it at once, and an alert before anything else. */
export const LiveRegion = ({ message, role, ...view }: Props) => {
  const isUrgent = role === 'alert';
  useEffect(() => announceOnIos(message, isUrgent), [message, isUrgent]);
  return <View role={role} aria-live={isUrgent ? 'assertive' : 'polite'} {...view} />;
};
