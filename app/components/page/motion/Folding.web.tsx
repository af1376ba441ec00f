import { Activity, Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FoldingProps } from './FoldingProps';
import { motionTime } from './index';

const TIME = 400;

interface State {
  isAway: boolean;
}

/**
 * Folds its content away, and back. Nothing of it is drawn while it is folded. Only a class can ask how high it was before
 * the page changes: afterwards the browser would lay out the whole page for the answer, and then once more.
 */
export class Folding extends Component<FoldingProps, State> {
  override state = { isAway: this.props.isFolded };
  private view = createRef<View & HTMLElement>();
  private folding?: Animation;

  static getDerivedStateFromProps({ isFolded }: FoldingProps): Partial<State> | null {
    return isFolded ? null : { isAway: false };
  }

  override getSnapshotBeforeUpdate(former: FoldingProps): number | undefined {
    return this.props.isFolded && !former.isFolded ? this.view.current?.scrollHeight : undefined;
  }

  override componentDidUpdate(former: FoldingProps, _state: State, formerHeight?: number): void {
    const { isFolded, unfoldsAtOnce = false } = this.props;
    const element = this.view.current;
    if (!element || former.isFolded === isFolded) return;
    this.folding?.cancel();
    if (unfoldsAtOnce && !isFolded) return;
    this.folding = element.animate(
      {
        height: ['0px', `${formerHeight ?? element.scrollHeight}px`],
        opacity: [0, 1],
        visibility: ['hidden', 'visible'],
        overflow: ['hidden', 'hidden'],
      },
      {
        duration: motionTime(TIME),
        direction: isFolded ? 'reverse' : 'normal',
        easing: 'ease-in-out',
      },
    );
    if (isFolded) this.folding.onfinish = this.putAway;
  }

  private putAway = () => this.setState({ isAway: true });

  override componentWillUnmount(): void {
    this.folding?.cancel();
  }

  override render() {
    return (
      <View ref={this.view} style={this.props.isFolded && styles.folded}>
        <Activity mode={this.state.isAway ? 'hidden' : 'visible'}>{this.props.children}</Activity>
      </View>
    );
  }
}

const styles = StyleSheet.create({ folded: { height: 0, overflow: 'hidden' } });
