export interface WebPageProps {
  uri: string;
  /**
   * True if the site allows cross-origin requests, which show in browsers whether it can be
   * reached.
   */
  canCheckReachability?: boolean;
  /** Called when loading has ended. In browsers, this includes pages that have failed. */
  onLoad?: () => void;
  onFail?: () => void;
}

export { canRefuseEmbedding, WebPage } from './WebPage';
