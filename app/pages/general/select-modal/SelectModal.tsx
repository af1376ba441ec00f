import { useEffect } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';

import { SelectList, type SelectListProps } from './SelectList';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SELECT_MODAL: Omit<SelectListProps, 'onPress'> & {
      /** Names the page for analytics; "Country" also names the page for the person. */
      originPageName?: string;
      /** Gets the value that was tapped. The opener closes the picker. */
      onPress?: (value: unknown, componentId: string) => void;
    };
  }
}

type Props = PropsOf<'SELECT_MODAL'>;

const Content = ({ componentId, originPageName, title = ' ', onPress, ...list }: Props) => {
  const t = useTexts();
  const isDialCode = originPageName === 'Country';
  useEffect(() => {
    NavigationService.setTitle(componentId, {
      title: isDialCode ? t('NATIVE_COUNTRY_CODE') : title,
    });
  }, [componentId, isDialCode, title, t]);

  return (
    <SelectList
      {...list}
      onPress={(value) => onPress?.(value, componentId)}
      // The bar shows the title already, unless it tells that this is a dial code.
      title={isDialCode ? title : undefined}
    />
  );
};

/** The screen SELECT_MODAL: a list to choose from, with a search where the opener wants one. */
export default class SelectModal extends PageComponent<Props> {
  static navigatorOptions = screenBar({ hasCross: true });

  pageName = this.props.originPageName ? `selectModal-${this.props.originPageName}` : 'selectModal';
  Content = Content;
}
