import type { WebPageProps } from '.';

/** Whether a page can forbid that it is shown inside the app. The browser does not tell that it did. */
export const canBeRefused = true;

/** What pages need for forms, and nothing that reaches this app. */
const ALLOWED = 'allow-scripts allow-forms allow-same-origin allow-popups';

/** A page of the web inside the app. It fills its place. */
export const WebPage = ({ uri, onLoad }: WebPageProps) => (
  <iframe
    title={uri}
    src={uri}
    sandbox={ALLOWED}
    onLoad={onLoad}
    style={{ flex: 1, width: '100%', border: 0 }}
  />
);
