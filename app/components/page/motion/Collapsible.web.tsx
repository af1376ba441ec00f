/*
 * Keeps two things apart: whether the box is collapsed, which follows the props at once, and
 * whether the content is hidden, which follows later. On expanding, the content is shown before
 * the animation starts. On collapsing, it stays visible until the animation has finished.
 */
import { Activity, Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CollapsibleProps } from './CollapsibleProps';
import { getAnimationDuration } from './index';

const DURATION_MS = 400;

interface State {
  isHidden: boolean;
}

/**
 * Animates its height. Its content is hidden while it is collapsed.
 *
 * This is a class because only `getSnapshotBeforeUpdate` can read the height before the page
 * changes. Reading it later would make the browser lay out the whole page twice.
 */
export class Collapsible extends Component<CollapsibleProps, State> {
  override state = { isHidden: this.props.isCollapsed };
  private view = createRef<View & HTMLElement>();
  private animation?: Animation;

  /**
   * Runs before each render, so content is never hidden while the box is expanded.
   */
  static getDerivedStateFromProps({ isCollapsed }: CollapsibleProps): Partial<State> | null {
    return isCollapsed ? null : { isHidden: false };
  }

  /**
   * The new render sets the height to 0, so the old one is read here and passed to
   * `componentDidUpdate`.
   */
  override getSnapshotBeforeUpdate(previous: CollapsibleProps): number | undefined {
    return this.props.isCollapsed && !previous.isCollapsed
      ? this.view.current?.scrollHeight
      : undefined;
  }

  override componentDidUpdate(
    previous: CollapsibleProps,
    _state: State,
    previousHeight?: number,
  ): void {
    const { isCollapsed, expandsInstantly = false } = this.props;
    const element = this.view.current;
    // Hiding the content and other renders also end up here. Without this check they would cancel
    // an animation that is still running.
    if (!element || previous.isCollapsed === isCollapsed) return;
    // A cancelled animation does not call `onfinish`, so a box that is reopened halfway is not
    // hidden afterwards.
    this.animation?.cancel();
    if (expandsInstantly && !isCollapsed) return;
    // The frames describe expanding, and collapsing plays them in reverse: a box 300 high goes
    // from 300px to 0px.
    this.animation = element.animate(
      {
        height: ['0px', `${previousHeight ?? element.scrollHeight}px`],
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
      <View ref={this.view} style={this.props.isCollapsed && styles.collapsed}>
        <Activity mode={this.state.isHidden ? 'hidden' : 'visible'}>{this.props.children}</Activity>
      </View>
    );
  }
}

const styles = StyleSheet.create({ collapsed: { height: 0, overflow: 'hidden' } });
