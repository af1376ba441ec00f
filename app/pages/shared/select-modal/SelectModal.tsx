import { NavigationService } from '#/config/NavigationService';
import { PageComponent } from '#/config/PageComponent';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { closeNavigationButton } from '#/config/tabs';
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

interface Props extends PropsOf<'SELECT_MODAL'> {
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen SELECT_MODAL: a list to choose from, with a search where the opener wants one. */
export default class SelectModal extends PageComponent<Props> {
  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = this.props.originPageName
    ? `selectModal-${this.props.originPageName}`
    : 'selectModal';

  override componentDidMount(): void {
    super.componentDidMount();
    const { componentId, originPageName, title = ' ' } = this.props;
    NavigationService.setTitle(componentId, {
      title: originPageName === 'Country' ? TranslateManager.get('NATIVE_COUNTRY_CODE') : title,
    });
  }

  private readonly choose = (value: unknown): void =>
    this.props.onPress?.(value, this.props.componentId);

  override render() {
    // The bar shows the title already, unless it tells that this is a dial code.
    const title = this.props.originPageName === 'Country' ? this.props.title : undefined;
    return <SelectList {...this.props} onPress={this.choose} title={title} />;
  }
}
