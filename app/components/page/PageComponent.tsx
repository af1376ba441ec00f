import { Component, type ComponentType, type ReactNode } from 'react';

import { useTrackScreenView } from './useTrackScreenView';

const ScreenViewTracker = ({
  screenName,
  children,
}: {
  screenName: string;
  children: ReactNode;
}) => {
  useTrackScreenView(screenName);
  return children;
};

/**
 * Base class for screens that declare their top bar as a static member. Such a class only holds the
 * declaration, the screen's name in analytics and the function component that renders the screen.
 */
export abstract class PageComponent<Props = { componentId: string }> extends Component<Props> {
  abstract pageName: string;
  abstract Content: ComponentType<Props>;

  override render() {
    const { Content, pageName, props } = this;
    return (
      <ScreenViewTracker screenName={pageName}>
        <Content {...props} />
      </ScreenViewTracker>
    );
  }
}
