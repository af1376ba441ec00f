import { useEffect } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';

import { SelectList, type SelectListProps } from './SelectList';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SELECT_MODAL: Omit<SelectListProps, 'onPress'> & {
      originPageName?: string;
      /** Called with the selected value. The caller must close the picker. */
      onPress?: (value: unknown, componentId: string) => void;
    };
  }
}

type Props = PropsOf<'SELECT_MODAL'>;

const Content = ({ componentId, title = ' ', onPress, ...list }: Props) => {
  useEffect(() => {
    NavigationService.setTitle(componentId, { title });
  }, [componentId, title]);

  return <SelectList {...list} title={title} onPress={(value) => onPress?.(value, componentId)} />;
};

export default class SelectModal extends PageComponent<Props> {
  static navigatorOptions = createTopBar({ showClose: true });

  pageName = this.props.originPageName ? `selectModal-${this.props.originPageName}` : 'selectModal';
  Content = Content;
}
