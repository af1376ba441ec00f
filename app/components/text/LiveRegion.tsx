import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';

import { announceOnIos } from './useAnnounceChanges';

interface Props extends ViewProps {
  message: string;
}

/**
 * Screen readers announce its message when it appears or changes. With the role "alert", they
 * interrupt other announcements for it.
 */
export const LiveRegion = ({ message, role, ...view }: Props) => {
  const isUrgent = role === 'alert';
  useEffect(() => announceOnIos(message, isUrgent), [message, isUrgent]);
  return <View role={role} aria-live={isUrgent ? 'assertive' : 'polite'} {...view} />;
};
