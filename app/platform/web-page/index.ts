export interface WebPageProps {
  /** An https address; the caller has checked it. */
  uri: string;
  /** Whether the site lets the app ask if it is there. Without that, a browser knows of no failure but its own. */
  canCheckReachability?: boolean;
  /** Called when the wait for the page has ended. */
  onLoad?: () => void;
  /** Called when it is known that the page cannot be had. */
  onFail?: () => void;
}

export { canRefuseEmbedding, WebPage } from './WebPage';
