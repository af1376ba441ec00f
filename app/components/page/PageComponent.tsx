import { Component, type ComponentType, type ReactNode } from 'react';

import { useVisitReport } from './visit-report/useVisitReport';

interface PageProps {
  componentId: string;
}

interface VisitProps extends PageProps {
  screenName: string;
  children: ReactNode;
}

const Visit = ({ children, ...visit }: VisitProps) => {
  useVisitReport(visit);
  return children;
};

/**
 * Base of the screens that are classes. Such a class is a shell: the screen's name in analytics, what it
 * declares about its top bar, and the function that does all the rest.
 */
export abstract class PageComponent<Props extends PageProps = PageProps> extends Component<Props> {
  abstract pageName: string;
  abstract Content: ComponentType<Props>;

  override render() {
    const { Content, pageName, props } = this;
    return (
      <Visit screenName={pageName} componentId={props.componentId}>
        <Content {...props} />
      </Visit>
    );
  }
}
