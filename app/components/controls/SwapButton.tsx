import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ScreenReaderAnnouncement, useTranslations } from '#/components/text';

import Touchable from './touchable/Touchable';

interface Props {
  from?: string;
  to?: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const SwapButton = ({ from, to, onPress, style, children }: Props) => {
  const t = useTranslations();
  const [announcement, setAnnouncement] = useState('');
  const swap = () => {
    const cityTexts = [
      to && `${t('NATIVE_BOOK_A_FLIGHT_FORM_ORIGIN_LABEL')}: ${to}`,
      from && `${t('NATIVE_BOOK_A_FLIGHT_FORM_DESTINATION_LABEL')}: ${from}`,
    ];
    setAnnouncement(cityTexts.filter(Boolean).join('. '));
    onPress();
  };
  return (
    <>
      <ScreenReaderAnnouncement message={announcement} />
      <Touchable aria-label={t('NATIVE_FLIGHT_STATUS_SWAP')} onPress={swap} style={style}>
        {children}
      </Touchable>
    </>
  );
};
