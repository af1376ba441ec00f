import { Activity, Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CollapsibleProps } from './CollapsibleProps';
import { getAnimationDuration } from './index';

const DURATION_MS = 400;

interface State {
  isHidden: boolean;
}

/**
 * Folds its content away, and back. Nothing of it is drawn while it is folded. Only a class can ask how high it was before
 * the page changes: afterwards the browser would lay out the whole page for the answer, and then once more.
 */
export class Collapsible extends Component<CollapsibleProps, State> {
  override state = { isHidden: this.props.isCollapsed };
  private view = createRef<View & HTMLElement>();
  private animation?: Animation;

  static getDerivedStateFromProps({ isCollapsed }: CollapsibleProps): Partial<State> | null {
    return isCollapsed ? null : { isHidden: false };
  }

  override getSnapshotBeforeUpdate(former: CollapsibleProps): number | undefined {
    return this.props.isCollapsed && !former.isCollapsed
      ? this.view.current?.scrollHeight
      : undefined;
  }

  override componentDidUpdate(
    former: CollapsibleProps,
    _state: State,
    formerHeight?: number,
  ): void {
    const { isCollapsed, expandsInstantly = false } = this.props;
    const element = this.view.current;
    if (!element || former.isCollapsed === isCollapsed) return;
    this.animation?.cancel();
    if (expandsInstantly && !isCollapsed) return;
    this.animation = element.animate(
      {
        height: ['0px', `${formerHeight ?? element.scrollHeight}px`],
        opacity: [0, 1],
        visibility: ['hidden', 'visible'],
        overflow: ['hidden', 'hidden'],
      },
      {
        duration: getAnimationDuration(DURATION_MS),
        direction: isCollapsed ? 'reverse' : 'normal',
        easing: 'ease-in-out',
      },
    );
    if (isCollapsed) this.animation.onfinish = this.hideContent;
  }

  private hideContent = () => this.setState({ isHidden: true });

  override componentWillUnmount(): void {
    this.animation?.cancel();
  }

  override render() {
    return (
      <View ref={this.view} style={this.props.isCollapsed && styles.folded}>
        <Activity mode={this.state.isHidden ? 'hidden' : 'visible'}>{this.props.children}</Activity>
      </View>
    );
  }
}

const styles = StyleSheet.create({ folded: { height: 0, overflow: 'hidden' } });
