import { Component } from 'react';

import { now } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';

import { formatVisit } from './visitTime';

interface PageProps {
  componentId?: string;
  trackEventScreenViews?: (view: { screenName: string; time: string }) => unknown;
}

/**
 * Base of the screens written as classes. Its mount step reports, each time the screen is left, how
 * long it was in view, under the screen's `pageName`. A screen that never runs the step works too,
 * and one with a `componentDidDisappear` of its own reports for itself.
 */
export class PageComponent<Props extends PageProps = PageProps, State = object> extends Component<
  Props,
  State
> {
  pageName = '';

  override componentDidMount(): void {
    const { componentId } = this.props;
    if (!componentId || 'componentDidDisappear' in this) return;
    let enteredAt = 0;
    Navigation.events().bindComponent(
      {
        componentDidAppear: () => {
          enteredAt = now().getTime();
        },
        componentDidDisappear: () =>
          this.props.trackEventScreenViews?.({
            screenName: this.pageName,
            time: formatVisit(now().getTime() - enteredAt),
          }),
      },
      componentId,
    );
  }
}
