import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ScreenReaderAnnouncement, useTranslations } from '#/components/text';

import Touchable from './touchable/Touchable';

interface Props {
  /** The cities as they stand now. */
  from?: string;
  to?: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Turns a route around, and tells who listens how it runs now. */
export const SwapButton = ({ from, to, onPress, style, children }: Props) => {
  const t = useTranslations();
  const [turned, setTurned] = useState('');
  const swap = () => {
    const ends = [
      to && `${t('NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL')}: ${to}`,
      from && `${t('NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL')}: ${from}`,
    ];
    setTurned(ends.filter(Boolean).join('. '));
    onPress();
  };
  return (
    <>
      <ScreenReaderAnnouncement message={turned} />
      <Touchable aria-label={t('NATIVE_FLIGHT_STATUS_SWAP')} onPress={swap} style={style}>
        {children}
      </Touchable>
    </>
  );
};
